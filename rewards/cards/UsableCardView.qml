import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

UsableCard {
    loader: face.loader
    button: tap
    infoBox: face.captionBox
    infoText: face.captionText
    timerBox: face.tagBox
    timerText: face.tagText
    shimmer: sweep

    Button {
        id: tap
        stretch: true

        CardCanvas {
            CardFace { id: face }
            Node {
                id: sweep
                active: false
                stretch: true
                margin: 20
                components: [Mask {}, IdleShimmerCompositeButton { shineImage: shine; autoPlay: false }]

                Shine { id: shine }
            }
        }
    }
}
