import Account
import Engine.Ui
import UI
import UI.Layouts

GuestAttentionPopup {
    backButton: frame.closeButton
    understandButton: understand
    PopupFrame {
        id: frame
        TranslatableText { key: "guest_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "guest_text"; style: TextStyle.BodySoft; align: Label.Center }
        BigButton { id: understand; objectName: "understandButton"; key: "guest_understood" }
    }
}
