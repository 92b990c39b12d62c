import Engine.Ui
import UI

// Offers a video for a reward. Code gives it its placement and text: AdButton::Initialize.
AdButton {
    button: tap
    buttonText: tap.caption
    height: 132
    components: LayoutElement { preferredHeight: 132 }

    BigButton {
        id: tap
        stretch: true
        style: Style.BundleBadge
        caption.offsetMin: "132,12"

        Panel {
            anchorMin: "0,0"
            anchorMax: "0,1"
            offsetMin: "24,32"
            offsetMax: "112,-20"
            radius: Radius.Round
            alpha: 0.25
            catchesPointers: false
            Icon { stretch: true; margin: 8; glyph: "play"; catchesPointers: false }
        }
    }
}
