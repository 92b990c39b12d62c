import Rewards.Layouts
import Engine.Ui
import Rewards
import UI

ChestRewardCard {
    objectName: "chestCard"
    button: tap
    loader: face.loader
    infoBox: face.captionBox
    infoText: face.captionText
    timerBox: face.tagBox
    timerText: face.tagText
    highlightImage: glow
    cardImage: whole
    contentTransform: content
    components: CanvasGroup { id: whole }

    Node {
        id: content
        stretch: true

        CardCanvas {
            CardGlow { id: glow; active: false; alpha: 0.4 }
            CardFace { id: face; picture: "assets_cards/card_random_reverse_off" }
        }
    }
    Button { id: tap; stretch: true; interactable: false; components: ButtonAudioListener {} }
}
