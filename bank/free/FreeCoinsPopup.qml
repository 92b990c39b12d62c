import Bank.Layouts
import UI.Layouts
import Bank
import Engine.Ui
import UI

FreeCoinsPopup {
    rewardAmount: amount
    timer: time.label
    claimButton: claim

    PopupFrame {
        closeButton.active: false

        TranslatableText { key: "bank_free_coins_title"; style: TextStyle.Title; align: Label.Center }
        Image { picture: "assets_cards/card_coin_02"; keepAspect: true; components: LayoutElement { preferredHeight: 360 } }
        ExtendedText { id: amount; style: TextStyle.Figure; align: Label.Center }
        HorizontalGroup {
            spacing: 18
            align: Group.MiddleCenter
            TranslatableText { key: "free_coins_reset_in"; style: TextStyle.BodySoft; wrap: false }
            TimeLeft { id: time }
        }
        BigButton { id: claim; key: "action_claim" }
    }
}
