import Engine.Object
import Engine.Ui

DropdownRow {
    anchorMin: "0,1"
    anchorMax: "1,1"
    height: 108
    label: caption
    mark: tick
    graphic: back
    pressedLook: ControlLook { tint: "#E6EEF9" }

    Panel { id: back; stretch: true; radius: 18; color: "#FFFFFF" }
    Label {
        id: caption
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "30,0"
        offsetMax: "-96,0"
        color: "#14213D"
        fontSize: 38
        wrap: false
    }
    Icon {
        id: tick
        anchorMin: "1,0.5"
        anchorMax: "1,0.5"
        offsetMin: "-84,-27"
        offsetMax: "-30,27"
        glyph: "check"
        color: "#1FA971"
    }
}
