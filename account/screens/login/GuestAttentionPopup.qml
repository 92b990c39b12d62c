import UI.Layouts
import Account
import Engine.Ui

GuestAttentionPopup {
    backButton: frame.closeButton
    understandButton: understand
    PopupFrame {
        id: frame
        PopupMessage { glyph: "cellphone"; titleKey: "guest_title"; textKey: "guest_text" }
        BigButton { id: understand; objectName: "understandButton"; key: "guest_understood" }
    }
}
