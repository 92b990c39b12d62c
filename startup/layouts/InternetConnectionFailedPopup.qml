import UI.Layouts
import Engine.Ui
import Startup
import UI

InternetConnectionFailedPopup {
    okButton: okButton
    exitButton: exitButton

    PopupFrame {
        closeButton.active: false
        PopupMessage { glyph: "wifi-off"; tint: Style.TrendHighlight; titleKey: "error_no_internet_title"; textKey: "error_no_internet_text" }
        BigButton { id: okButton; key: "action_try_again" }
        SecondaryButton { id: exitButton; key: "action_quit_game" }
    }
}
