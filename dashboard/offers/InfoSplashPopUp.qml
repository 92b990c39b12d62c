import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

InfoSplashPopUp {
    splashImage: frame.picture
    closeButton: frame.closeButton
    actionButton: action
    actionButtonText: action.caption
    buyButton: buy
    captionText: words

    PosterFrame {
        id: frame
        TranslatableText { id: words; active: false; style: TextStyle.Heading; align: Label.Center }
        BigButton { id: action; key: "action_open" }
        StoreButton { id: buy; style: Style.Promotion }
    }
}
