import Engine.Ui
import UI

// The common look of popups: a card in the middle of the dimmed screen, as high as what is written in it.
//     PopupFrame { id: frame; Label { ... } }
// Its round close button is `frame.closeButton`; without use: `closeButton.active: false`.
Node {
    property alias card: card
    property alias closeButton: close
    default property alias body: column.data
    stretch: true

    Panel { stretch: true; color: "#A60B1630" }
    Panel {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "936x600"
        radius: 56
        color: "#FFFFFF"
        shadow: 60
        shadowDrop: 24
        shadowColor: "#660B1630"
        components: VerticalGroup { fitHeight: true }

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
            components: LayoutElement { ignoreLayout: true }
            Panel {
                stretch: true
                radius: 54
                colorTop: "#27527F"
                colorBottom: "#1D3557"
                borderWidth: 8
                borderColor: "#FFFFFF"
                Icon { margin: 26; glyph: "close"; color: "white"; catchesPointers: false }
            }
        }
    }
}
