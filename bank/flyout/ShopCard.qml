import Engine.Ui
import UI

// The white ground of a card of the bank; a tap anywhere on it counts.
Button {
    property alias style: ground.style

    stretch: true
    components: [ButtonAudioListener {}, LayoutElement { ignoreLayout: true }]

    StyledPanel { id: ground; stretch: true; radius: Radius.Card; style: Style.Card; shadow: 18; shadowDrop: 6 }
}
