// The layout checker must object to it.
import Engine.Object
import Engine.Ui

Button {
    grafic: picture
    Panel { id: picture }
}
