import Engine.Ui
import UI

// The words at the left of a row; they take the room that its amount leaves.
TranslatableText {
    style: TextStyle.BodySoft
    wrap: false
    components: LayoutElement { preferredWidth: 1; flexibleWidth: 1 }
}
