import Engine.Object
import Engine.Ui

// A button for the main action. Give it another `color` and `edgeColor` for others.
Button {
    property alias text: caption.text
    property alias color: face.color
    property alias edgeColor: edge.color
    property alias textColor: caption.color

    width: 480
    height: 132
    pressedScale: 0.95
    graphic: face
    pressedLook: ControlLook { tint: "#1B9A66" }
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
    Icon {
        id: padlock
        anchorMin: "1,1"
        anchorMax: "1,1"
        offsetMin: "-52,-34"
        offsetMax: "8,26"
        glyph: "lock"
        color: "#14213D"
    }
}
