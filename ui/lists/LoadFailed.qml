import Engine.Ui
import UI
import UI.Layouts

// Stands in place of a list that could not be loaded. Code shows it, and loads again at a press of its button.
NothingHere {
    property alias retryButton: again

    glyph: "cloud-outline-off"
    titleKey: "list_failed_title"
    textKey: "list_failed_text"

    Node { height: 24 }
    SecondaryButton { id: again; key: "list_failed_retry" }
}
