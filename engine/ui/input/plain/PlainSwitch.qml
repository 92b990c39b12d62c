import Engine.Object
import Engine.Ui

// On or off, for settings.
Toggle {
    width: 144
    height: 84
    pressedScale: 0.95
    checkedMark: lit
    knob: knob
    graphic: lit
    disabledLook: ControlLook { tint: "#A5DCC6" }

    Panel { stretch: true; radius: 42; color: "#C3CFE2" }
    Panel { id: lit; stretch: true; radius: 42; color: "#1FA971" }
    Panel {
        id: knob
        x: 8
        y: 8
        width: 68
        height: 68
        radius: 34
        color: "#FFFFFF"
        shadow: 10
        shadowDrop: 4
    }
}
