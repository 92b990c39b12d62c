import Dashboard
import Dashboard.Layouts
import Engine.Ui
import UI
import UI.Layouts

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
