import Engine.Object
import Engine.Ui

// A button for the main action; as wide as its group makes it. Give it another `color` and `edgeColor` for others.
Button {
    property alias text: caption.text
    property alias color: face.color
    property alias edgeColor: edge.color
    property alias textColor: caption.color

    height: 132
    pressedScale: 0.95
    graphic: face
    pressedLook: ControlLook { show: [shade] }
    disabledLook: ControlLook { tint: "#B9C5D8"; show: [dull] }
    lockedLook: ControlLook { tint: "#8FA0BC"; show: [edgeOfLocked, padlock] }

    Panel {
        id: edge
        stretch: true
        radius: 32
        color: "#128054"
        shadow: 18
        shadowDrop: 8
    }
    Panel {
        id: edgeOfLocked
        stretch: true
        radius: 32
        color: "#6F82A3"
    }
    Panel {
        id: dull
        stretch: true
        radius: 32
        color: "#9AA9C1"
    }
    Panel {
        id: face
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,10"
        radius: 32
        color: "#1FA971"
        colorTop: "#FFFFFF"
        colorBottom: "#EDF2EF"
    }
    Panel {
        id: shade
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,10"
        radius: 32
        color: "#2614213D"
    }
    Label {
        id: caption
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,10"
        offsetMax: "-36,0"
        align: Label.Center
        color: "#FFFFFF"
        fontSize: 42
        weight: 700
        fit: true
        minFontSize: 26
        maxFontSize: 42
        wrap: false
    }
    Panel {
        id: padlock
        anchorMin: "1,1"
        anchorMax: "1,1"
        offsetMin: "-48,-40"
        offsetMax: "16,24"
        radius: 32
        color: "#5B6B8C"
        borderWidth: 6
        borderColor: "#FFFFFF"
        Icon { stretch: true; margin: 16; glyph: "lock"; color: "#FFFFFF" }
    }
}
