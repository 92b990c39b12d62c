import Portfolio.Layouts
import Portfolio
import UI

FinishLevelUpPopup {
    view: frame

    FinishFrame {
        id: frame
        titleKey: "construction_title"
        emblem.picture: "ic_text_currencies/construction"
        emblem.style: Style.CoinsTint
    }
}
