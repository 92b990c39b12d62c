import UI.Layouts
import Dashboard
import Engine.Ui
import UI

AccountDeletePopup {
    closeButton: frame.closeButton
    yesButton: yes
    noButton: no
    infoText: message.text
    failureText: failure

    PopupFrame {
        id: frame
        PopupMessage { id: message; glyph: "delete"; tint: Style.Bad; titleKey: "settings_delete_account"; textKey: "account_delete_question" }
        TranslatableText { id: failure; active: false; key: "account_delete_failed"; style: TextStyle.BodyNegative; align: Label.Center }
        NegativeButton { id: yes; key: "account_delete_yes" }
        SecondaryButton { id: no; key: "account_delete_no" }
    }
}
