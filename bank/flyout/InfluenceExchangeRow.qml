import Bank.Layouts
import Bank
import UI

InfluenceInvestButton {
    height: 192
    button: open
    backgroundButton: row.card
    refreshText: row.line

    ShopRow {
        id: row
        picture: "ic_text_currencies/influence"
        tint: Style.InfluenceTint
        titleKey: "bank_influence_title"
        RowButton { id: open; objectName: "influenceInvestButton"; key: "bank_exchange_button"; style: Style.HeaderLight }
    }
}
