import Rewards.Layouts
import UI.Layouts
import Engine.Ui

// What a lootbox popup shows while it loads.
Node {
    property alias loader: ring
    property alias closeButton: close

    stretch: true

    DefaultLoader { id: ring; scale: 1.6 }
    StageCloseButton { id: close }
}
