import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

CounterOfferPopup {
    header: frame
    recievedOfferAmount: amount
    offerPriceInput: price
    priceInCoins: send.caption
    backButton: back
    counterButton: send

    OfferFrame {
        id: frame
        title.key: "counter_offer_title"
        OfferAmount { id: amount }
        OfferPriceInput { id: price }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft
            RoundButton { id: back; glyph: "arrow-left"; style: Style.HyperlinkButtonPressedHighlight; iconStyle: Style.BgLayer01 }
            BigButton { id: send; key: "make_offer_action_info"; components: LayoutElement { flexibleWidth: 1 } }
        }
    }
}
