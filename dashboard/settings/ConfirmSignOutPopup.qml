import UI.Layouts
import Dashboard
import Engine.Ui
import UI

ConfirmLogoutPopup {
    closePopup: frame.closeButton
    confirmButton: confirm

    PopupFrame {
        id: frame
        PopupMessage { glyph: "logout"; titleKey: "sign_out_title"; textKey: "sign_out_text" }
        NegativeButton { id: confirm; key: "settings_sign_out" }
    }
}
