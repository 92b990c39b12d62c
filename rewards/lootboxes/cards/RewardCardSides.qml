import Rewards.Layouts
import UI.Layouts
import Engine.Ui

// The glow, back and shine of a reward's card. What is written in it is its face, on 480 by 640.
Node {
    default property alias face: front.data
    property alias glow: glow
    property alias back: back
    property alias front: front
    property alias shine: shine

    stretch: true

    CardCanvas {
        CardGlow { id: glow; alpha: 0.8 }
        Image { id: back; active: false; stretch: true; picture: "assets_cards/card_random_reverse"; catchesPointers: false }
        Node { id: front; stretch: true }
        Node {
            stretch: true
            margin: 24
            components: Mask {}

            Shine { id: shine }
        }
    }
}
