import Engine.Ui
import Rewards

// What is written in it is laid out on 480 by 640 and scaled to the size of the card.
ScaledToFit {
    default property alias body: canvas.data

    stretch: true
    content: canvas

    Node { id: canvas; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "480x640" }
}
