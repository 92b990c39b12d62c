import Engine.Object
import Engine.Ui

// One of several in a ToggleGroup: a chip that fills when it is chosen.
Toggle {
    property alias text: caption.text

    height: 96
    pressedScale: 0.95
    checkedMark: lit
    disabledLook: ControlLook { opacity: 0.45 }

    Panel { stretch: true; radius: 48; color: "#FFFFFF"; borderWidth: 4; borderColor: "#D8E1F0" }
    Label {
        id: caption
        stretch: true
        align: Label.Center
        color: "#5B6B8C"
        fontSize: 34
        weight: 600
    }
    Panel {
        id: lit
        stretch: true
        radius: 48
        color: "#1D3557"
        Label { stretch: true; align: Label.Center; text: caption.text; color: "#FFFFFF"; fontSize: 34; weight: 600 }
    }
}
