import Account
import Engine.Ui
import UI
import UI.Layouts

AccountDeleteView {
    closeButton: frame.closeButton
    yesButton: yes
    noButton: no
    infoText: info
    failureText: failure

    PopupFrame {
        id: frame
        StyledIcon { height: 168; glyph: "delete"; style: Style.Bad }
        TranslatableText { key: "settings_delete_account"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { id: info; key: "account_delete_question"; style: TextStyle.BodySoft; align: Label.Center }
        TranslatableText { id: failure; active: false; key: "account_delete_failed"; style: TextStyle.BodyNegative; align: Label.Center }
        NegativeButton { id: yes; key: "account_delete_yes" }
        SecondaryButton { id: no; key: "account_delete_no" }
    }
}
