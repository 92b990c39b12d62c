import Engine.Object
import Engine.Ui

// A box with a tick and a text beside it; the text belongs to what can be tapped.
Toggle {
    property alias text: caption.text

    height: 96
    checkedMark: tick
    disabledLook: ControlLook { opacity: 0.45 }

    Panel {
        x: 12
        y: 16
        width: 64
        height: 64
        radius: 18
        color: "#FFFFFF"
        borderWidth: 4
        borderColor: "#B9C5D8"
    }
    Panel {
        id: tick
        x: 12
        y: 16
        width: 64
        height: 64
        radius: 18
        color: "#1FA971"
        Icon { stretch: true; margin: 6; glyph: "check"; color: "#FFFFFF" }
    }
    Label {
        id: caption
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "100,0"
        color: "#14213D"
        fontSize: 36
    }
}
