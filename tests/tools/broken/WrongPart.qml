// The layout checker must object to it.
import Engine.Object
import Engine.Ui

Button {
    graphic: place
    Node { id: place }
}
