import Engine.Ui
import UI

// Cards one below the other.
Tab {
    default property alias cards: column.data

    stretch: true
    scrollConflictManager: conflict
    CustomScrollRect {
        objectName: "page"
        stretch: true
        horizontal: false
        content: column
        components: ScrollConflictManager { id: conflict }
        VerticalGroup {
            id: column
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            fitHeight: true
            padding: 36
            paddingTop: 12
            paddingBottom: 240
            spacing: 24
        }
    }
}
