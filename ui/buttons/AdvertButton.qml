import Engine.Ui
import UI

// Offers a video for a reward. Code gives it its placement and text: AdButton::Initialize.
AdButton {
    button: tap
    buttonText: tap.caption
    height: 132
    components: LayoutElement { preferredHeight: 132 }

    SecondaryButton { id: tap; stretch: true }
}
