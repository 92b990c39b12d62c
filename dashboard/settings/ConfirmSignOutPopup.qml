import Dashboard
import Engine.Ui
import UI
import UI.Layouts

ConfirmLogoutPopup {
    closePopup: frame.closeButton
    confirmButton: confirm

    PopupFrame {
        id: frame
        StyledIcon { height: 168; glyph: "logout"; style: Style.HeaderLight }
        TranslatableText { key: "sign_out_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "sign_out_text"; style: TextStyle.BodySoft; align: Label.Center }
        NegativeButton { id: confirm; key: "settings_sign_out" }
    }
}
