import UI.Layouts
import Engine.Ui
import Startup
import UI

NetworkErrorPopup {
    okButton: okButton
    exitButton: exitButton

    PopupFrame {
        closeButton.active: false
        PopupMessage { glyph: "lan-disconnect"; tint: Style.TrendHighlight; titleKey: "error_network_title"; textKey: "error_network_text" }
        BigButton { id: okButton; key: "action_try_again" }
        SecondaryButton { id: exitButton; key: "action_quit_game" }
    }
}
