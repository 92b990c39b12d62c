import Engine.Ui
import Platform
import UI

// The common look of popups: a card in the middle of the dimmed screen, as high as what is written in it.
//     PopupFrame { id: frame; TranslatableText { ... } }
// Its round close button is `frame.closeButton`; without use: `closeButton.active: false`.
Node {
    property alias card: card
    property alias closeButton: close
    property alias keyboardLift: lift
    default property alias body: column.data
    stretch: true

    StyledPanel { stretch: true; style: Style.PopupDarkBackground }
    StyledPanel {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "936x600"
        radius: Radius.Sheet
        style: Style.BgLayer01
        shadow: 72
        shadowDrop: 24
        components: [VerticalGroup { fitHeight: true }, KeyboardLift { id: lift; above: 72 }]

        VerticalGroup {
            id: column
            padding: 60
            spacing: 36
        }
        Button {
            id: close
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-84,-36"
            offsetMax: "24,72"
            pressedScale: 0.92
            components: [LayoutElement { ignoreLayout: true }, ButtonAudioListener {}]
            StyledPanel {
                stretch: true
                radius: Radius.Round
                style: Style.DarkBox
                borderWidth: 8
                borderStyle: Style.BgLayer01
                StyledIcon { stretch: true; margin: 26; glyph: "close"; style: Style.BgLayer01; catchesPointers: false }
            }
        }
    }
}
