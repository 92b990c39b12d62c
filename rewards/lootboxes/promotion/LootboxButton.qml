import UI.Layouts
import Engine.Ui
import Rewards
import UI

OpenPromotedLootboxesButton {
    active: false
    width: 156
    height: 168
    button: badge
    timerBox: badge.clock
    timerText: badge.label

    OfferBadge { id: badge; objectName: "lootboxButton"; image.picture: "assets_premium/icon_lootbox" }
}
