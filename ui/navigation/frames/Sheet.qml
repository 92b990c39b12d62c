import Engine.Ui
import UI

// The common sheet of flyouts: a light page with a handle, which slides over the lower part of the screen.
//     Sheet { panel.anchorMax: "1,0.6"; VerticalGroup { stretch: true; ... } }
// What is written in it lies below the handle. The handle drags the sheet; lists in it do so when they are a SheetList.
SheetFrame {
    property alias panel: sheet
    property alias handle: bar
    default property alias body: room.data
    content: room

    StyledPanel {
        id: sheet
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,0"
        offsetMax: "0,-180"
        style: Style.BgLayer03
        radiusTopLeft: Radius.Sheet
        radiusTopRight: Radius.Sheet
        shadow: 72
        shadowDrop: -12

        Node {
            id: room
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-72"
        }
        // Wider than it looks, so that a finger finds it.
        Panel {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-96"
            offsetMax: "0,24"
            alpha: 0
            components: TopHandlerMover {}
            StyledPanel {
                id: bar
                anchorMin: "0.5,1"
                anchorMax: "0.5,1"
                offsetMin: "-66,-60"
                offsetMax: "66,-48"
                radius: Radius.Round
                style: Style.BgBarInactive
                catchesPointers: false
            }
        }
    }
}
