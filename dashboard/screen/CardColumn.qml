import Engine.Ui
import UI

// What a tab of the dashboard scrolls: cards one below the other, with room for the navigation bar at the end.
CustomScrollRect {
    property alias conflict: conflict
    property alias column: column
    default property alias cards: column.data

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
        paddingBottom: 228
        spacing: 24
    }
}
