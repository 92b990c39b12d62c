import Engine.Ui
import UI

// A list whose rows exist only while they are in view. Its `list` shows the items.
//     RowList { id: venues; stretch: true }
CustomScrollRect {
    property alias list: pool
    horizontal: false
    content: room
    components: CustomObjectPoolD { id: pool }
    Node {
        id: room
        anchorMin: "0,1"
        anchorMax: "1,1"
        pivot: "0.5,1"
    }
}
