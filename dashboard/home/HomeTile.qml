import Engine.Ui
import UI

// A tinted card that is one button, with its things side by side.
Button {
    property alias style: face.style
    default property alias body: row.data

    stretch: true
    pressedScale: 0.97
    components: ButtonAudioListener {}

    StyledPanel { id: face; stretch: true; radius: Radius.Card }
    HorizontalGroup { id: row; stretch: true; padding: 30; spacing: 24; align: Group.MiddleLeft }
}
