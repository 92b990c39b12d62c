import Bank.Layouts
import Bank
import UI

InfluenceClaimButton {
    height: 192
    adButton: video
    backgroundButton: row.card
    amountText: row.line
    claimButton: claim

    ShopRow {
        id: row
        picture: "ic_text_currencies/influence"
        tint: Style.InfluenceTint
        titleKey: "bank_free_influence_title"
        line.style: TextStyle.Body
        VideoButton { id: video; buttonName: "watchAdForInfluence" }
        RowButton { id: claim; objectName: "claimInfluence"; active: false; key: "action_claim" }
    }
}
