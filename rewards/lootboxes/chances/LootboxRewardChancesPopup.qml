import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

LootboxRewardChancesPopup {
    premiumVenueChanceText: premium.text
    estimatedProfitText: profit.amount
    venueSharesChanceText: shares.text
    influenceChanceText: influence.text
    coinsChanceText: coins.text
    prizeCardChanceText: prize.text
    skillChanceText: skill.text
    closeButton: frame.closeButton

    PopupFrame {
        id: frame

        TranslatableText { key: "lootbox_chances_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "lootbox_chances_info"; style: TextStyle.BodySoft; align: Label.Center }
        VerticalGroup {
            spacing: 12

            ChanceRow { id: premium; style: Style.PremiumBackground03; cardPicture: "assets_premium/icon_lootbox" }
            ChanceRow { id: shares; cardPicture: "assets_cards/card_unlock_marketplace" }
            ChanceRow { id: influence; cardPicture: "assets_cards/card_influence" }
            ChanceRow { id: coins; cardPicture: "assets_cards/card_coin_03" }
            ChanceRow { id: prize; cardPicture: "assets_cards/card_freeUpgrade" }
            ChanceRow { id: skill; cardPicture: "assets_cards/card_skill_innovator" }
        }
        ProfitPerShare { id: profit }
    }
}
