import Dashboard
import Dashboard.Layouts
import Engine.Ui
import UI
import UI.Layouts

InfoSplash {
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
