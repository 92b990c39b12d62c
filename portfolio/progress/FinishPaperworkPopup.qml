import Portfolio
import Portfolio.Layouts
import UI

FinishPaperworkPopupView {
    view: frame

    FinishFrame {
        id: frame
        titleKey: "paperwork_title"
        emblem.picture: "ic_text_currencies/paperwork"
        emblem.style: Style.Page
    }
}
