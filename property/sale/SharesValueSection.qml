import Property.Layouts
import UI.Layouts
import Engine.Ui
import Property
import UI

// What some shares are worth, and the two ways to part with them.
SharesValueInfo {
    active: false
    expandButton: frame.tap
    expandedImage: frame.arrow
    collapsedImage: frame.arrowUp
    arrowRoom: frame.arrowRoom
    body: frame.column
    title: frame.title
    info: frame.info
    buttons: ways
    sellButton: sell
    marketButton: list
    bankSellContent: BankSale {}
    marketSellContent: MarketListing {}

    SectionFrame {
        id: frame
        glyph: "wallet"
        tap.objectName: "valueHead"

        HorizontalGroup {
            id: ways
            paddingTop: 24  // for the lock on the market's button
            spacing: 24
            NegativeButton {
                id: sell
                key: "venue_card_sell_to_bank"
                caption.style: TextStyle.ButtonAsWritten
                caption.textSize: Style.Normal
                components: LayoutElement { preferredWidth: 1; flexibleWidth: 1 }
            }
            SecondaryButton {
                id: list
                key: "action_list"
                caption.style: TextStyle.ButtonAsWritten
                caption.textSize: Style.Normal
                components: LayoutElement { preferredWidth: 1; flexibleWidth: 1 }
            }
        }
    }
}
