import Bank.Layouts
import Bank
import UI

CoinsForReferral {
    height: 192
    button: invite
    backgroundButton: row.card
    referralRewardText: row.line

    ShopRow {
        id: row
        picture: "ic_text_currencies/trophy"
        tint: Style.PromotionTint
        titleKey: "bank_invite_title"
        line.style: TextStyle.Body
        RowButton { id: invite; objectName: "inviteButton"; key: "banner_invite_button"; style: Style.HeaderLight }
    }
}
