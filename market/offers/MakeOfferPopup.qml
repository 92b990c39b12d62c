import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

MakeOfferPopup {
    header: frame
    sharesSlider: shares
    sharesAmount: count
    sharesPrice: price
    titleText: frame.title
    offerPriceText: send.caption
    offerButton: send

    OfferFrame {
        id: frame
        playerText.key: "make_offer_player_info"
        sharesCaption.key: "make_offer_buy_info"
        VerticalGroup {
            ExtendedText { id: count; style: TextStyle.Figure; align: Label.Center; wrap: false; tabularDigits: true }
            AmountSlider { id: shares }
        }
        OfferPriceInput { id: price }
        BigButton { id: send; key: "make_offer_action_info" }
    }
}
