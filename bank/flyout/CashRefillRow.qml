import Bank.Layouts
import Bank
import UI

InBankCashRefill {
    height: 192
    button: open
    backgroundButton: row.card

    ShopRow {
        id: row
        picture: "ic_text_currencies/cash"
        tint: Style.GoodTint
        titleKey: "refill_title"
        line.key: "bank_refill_text"
        RowButton { id: open; objectName: "cashRefillButton"; key: "bank_exchange_button"; style: Style.HeaderLight }
    }
}
