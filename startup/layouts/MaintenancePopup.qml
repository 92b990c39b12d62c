import UI.Layouts
import Engine.Ui
import Startup
import UI

MaintenancePopup {
    okButton: okButton
    exitButton: exitButton

    PopupFrame {
        closeButton.active: false
        PopupMessage { glyph: "wrench"; tint: Style.BundleBadge; titleKey: "error_maintenance_title"; textKey: "error_maintenance_text" }
        BigButton { id: okButton; key: "action_try_again" }
        SecondaryButton { id: exitButton; key: "action_quit_game" }
    }
}
