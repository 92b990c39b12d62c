import Engine.Object
import Engine.Ui

TextField {
    property alias hint: hint.text

    height: 120
    label: typed
    placeholder: hint
    focusMark: ring
    disabledLook: ControlLook { opacity: 0.45 }

    Panel { stretch: true; radius: 28; color: "#FFFFFF"; borderWidth: 4; borderColor: "#D8E1F0" }
    Panel { id: ring; stretch: true; radius: 28; color: "#FFFFFF"; borderWidth: 6; borderColor: "#1FA971" }
    Label { id: hint; stretch: true; margin: 30; color: "#8C9AB5"; fontSize: 38; wrap: false }
    Label { id: typed; stretch: true; margin: 30; color: "#14213D"; fontSize: 38; wrap: false }
}
