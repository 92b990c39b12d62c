import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market

RecievedOfferPopup {
    header: frame
    offerTerms: amount
    titleText: frame.title
    playerText: frame.playerText
    offerInfoText: frame.sharesCaption
    acceptButton: accept
    declineButton: decline
    counterOfferButton: counter

    OfferFrame {
        id: frame
        OfferAmount { id: amount }
        BigButton { id: accept; key: "offer_accept" }
        HorizontalGroup {
            spacing: 24
            NegativeButton { id: decline; key: "offer_decline"; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 } }
            SecondaryButton { id: counter; key: "offer_counter"; components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 } }
        }
    }
}
