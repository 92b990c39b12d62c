import UI.Layouts
import Engine.Map
import Engine.Ui
import Gallery
import UI

TownScreen {
    root: view
    town: view
    camera: eye
    widgetsButton: widgets
    widgetsPage: WidgetsPage { order: 1; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "0,160" }

    MapView { id: view; stretch: true }
    Camera { id: eye }
    Canvas {
        order: 2
        stretch: true
        RoundButton {
            id: widgets
            anchorMin: "1,0"
            anchorMax: "1,0"
            anchoredPosition: "-96,256"
            glyph: "palette"
        }
    }
}
