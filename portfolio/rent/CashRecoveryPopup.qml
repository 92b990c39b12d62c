import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

CashRecoveryPopup {
    lostCashText: lost
    closeButton: frame.closeButton
    recoveryWithAssistant: withAssistant
    recoverButton: recover
    priceText: recover.caption
    recoveryWithBase: withBase
    progressInfo: hours
    profitText: kept
    hireButton: hire

    PopupFrame {
        id: frame

        Emblem { picture: "ic_text_currencies/time_down"; style: Style.CoinsTint }
        VerticalGroup {
            spacing: 12

            TranslatableText { key: "recovery_title"; style: TextStyle.Title; align: Label.Center }
            TranslatableText { key: "recovery_info"; style: TextStyle.BodySoft; align: Label.Center }
        }
        Well {
            ExtendedText { id: lost; style: TextStyle.Figure; textColor: Style.Negative; align: Label.Center; wrap: false }
        }
        VerticalGroup {
            id: withAssistant
            spacing: 36

            TranslatableText { key: "recovery_assistant_info"; style: TextStyle.Body; align: Label.Center }
            BigButton { id: recover }
        }
        VerticalGroup {
            id: withBase
            active: false
            spacing: 36

            TranslatableText { id: kept; style: TextStyle.Body; align: Label.Center }
            HoursGain { id: hours }
            BigButton { id: hire; key: "recovery_hire_button" }
        }
    }
}
