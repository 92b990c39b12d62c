import UI.Layouts
import Engine.Ui
import UI

// Stands in place of a list that could not be loaded. Code shows it.
LoadFailure {
    property alias paddingBottom: notice.paddingBottom
    property alias backdrop: panel

    active: false
    stretch: true
    retryButton: again

    StyledPanel { id: panel; active: false; stretch: true; style: Style.Page }
    NothingHere {
        id: notice
        active: true
        glyph: "cloud-outline-off"
        titleKey: "list_failed_title"
        textKey: "list_failed_text"

        Node { height: 24 }
        SecondaryButton { id: again; key: "list_failed_retry" }
    }
}
