import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

QuestRewardPopup {
    cashText: cash.amount
    coinsText: coins.amount
    claimButton: claim

    PopupFrame {
        closeButton.active: false

        Image { height: 396; keepAspect: true; picture: "assets_challenges/challenge_open_chest" }
        TranslatableText { key: "quest_reward_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "quest_reward_text"; style: TextStyle.BodySoft; align: Label.Center }
        HorizontalGroup {
            spacing: 24
            PrizeAmount { id: coins; height: 144; style: Style.CoinsTint; amount.textSize: Style.Large }
            PrizeAmount { id: cash; height: 144; style: Style.GoodTint; amount.textSize: Style.Large }
        }
        BigButton { id: claim; key: "action_claim" }
    }
}
