import Portfolio.Layouts
import Portfolio
import UI

FinishPaperworkPopup {
    view: frame

    FinishFrame {
        id: frame
        titleKey: "paperwork_title"
        emblem.picture: "ic_text_currencies/paperwork"
        emblem.style: Style.Page
    }
}
