import UI.Layouts
import Account
import Engine.Ui

RegisterReminderPopup {
    registerButton: register
    skipButton: frame.closeButton
    titleText: message.title
    infoText: message.text
    PopupFrame {
        id: frame
        PopupMessage { id: message; glyph: "account-plus" }
        BigButton { id: register; objectName: "registerButton"; key: "action_register" }
    }
}
