import UI.Layouts
import Rewards

// Code gives it its case: LootboxRewardChancesButton::SetData.
LootboxRewardChancesButton {
    width: 108
    height: 108
    button: tap

    RoundButton { id: tap; objectName: "chancesButton"; stretch: true; glyph: "help" }
}
