import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

PromoPopUp {
    promoOfferImage: frame.picture
    closeButton: frame.closeButton
    buyButton: buy
    rewardsText: rewards

    PosterFrame {
        id: frame
        ExtendedText { id: rewards; style: TextStyle.Figure; align: Label.Center }
        StoreButton { id: buy; style: Style.Promotion }
    }
}
