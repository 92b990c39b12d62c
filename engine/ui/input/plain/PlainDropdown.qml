import Engine.Object
import Engine.Ui

Dropdown {
    property alias hint: hint.text

    height: 120
    label: chosen
    placeholder: hint
    arrow: arrow
    list: list
    scroll: scroll
    row: PlainDropdownRow {}
    disabledLook: ControlLook { opacity: 0.45 }

    Panel { stretch: true; radius: 28; color: "#FFFFFF"; borderWidth: 4; borderColor: "#D8E1F0" }
    Label { id: hint; stretch: true; margin: 30; color: "#8C9AB5"; fontSize: 38; wrap: false }
    Label {
        id: chosen
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "30,0"
        offsetMax: "-96,0"
        color: "#14213D"
        fontSize: 38
        wrap: false
    }
    Icon {
        id: arrow
        anchorMin: "1,0.5"
        anchorMax: "1,0.5"
        offsetMin: "-90,-30"
        offsetMax: "-30,30"
        glyph: "chevron-down"
        color: "#5B6B8C"
    }
    Canvas {
        id: list
        order: 30000
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "0,-400"
        Panel {
            stretch: true
            radius: 28
            color: "#FFFFFF"
            shadow: 36
            shadowDrop: 12
            borderWidth: 4
            borderColor: "#D8E1F0"
        }
        ScrollView {
            id: scroll
            stretch: true
            margin: 12
            horizontal: false
            content: rows
            Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1" }
        }
    }
}
