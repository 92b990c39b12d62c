import Account
import Engine.Ui
import UI
import UI.Layouts

RegisterReminderPopup {
    registerButton: register
    skipButton: frame.closeButton
    titleText: title
    infoText: info
    PopupFrame {
        id: frame
        TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
        TranslatableText { id: info; style: TextStyle.BodySoft; align: Label.Center }
        BigButton { id: register; objectName: "registerButton"; key: "action_register" }
    }
}
