import UI.Layouts
import Engine.Ui
import UI

// A sheet of a fixed height whose things stand one below the other, with a close button in its corner.
Sheet {
    default property alias things: column.data

    closeButton: close
    panel.anchorMax: "1,0"

    VerticalGroup { id: column; stretch: true; padding: 48; paddingTop: 12; spacing: 30 }
    RoundButton {
        id: close
        anchorMin: "1,1"
        anchorMax: "1,1"
        pivot: "1,1"
        anchoredPosition: "-36,6"
        sizeDelta: "108x108"
        glyph: "close"
    }
}
