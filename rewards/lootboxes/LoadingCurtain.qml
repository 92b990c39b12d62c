import Engine.Ui
import Rewards.Layouts
import UI.Layouts

// What a lootbox popup shows while it loads.
Node {
    property alias loader: ring
    property alias closeButton: close

    stretch: true

    DefaultLoader { id: ring; scale: 1.6 }
    StageCloseButton { id: close }
}
