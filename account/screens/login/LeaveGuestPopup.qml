import UI.Layouts
import Account
import UI

LeaveGuestPopup {
    text: message.text
    leaveText: leave.caption
    leaveButton: leave
    stayButton: stay
    PopupFrame {
        closeButton.active: false
        PopupMessage { id: message; glyph: "account-switch"; tint: Style.Bad; titleKey: "guest_leave_title"; textKey: "guest_leave_text" }
        NegativeButton { id: leave; objectName: "leaveButton"; key: "guest_leave_confirm" }
        SecondaryButton { id: stay; objectName: "stayButton"; key: "guest_leave_stay" }
    }
}
