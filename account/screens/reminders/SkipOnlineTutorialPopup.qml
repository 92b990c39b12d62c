import UI.Layouts
import Account
import Engine.Ui
import UI

SkipOnlineTutorialPopup {
    confirmButton: start
    closeButton: skip
    PopupFrame {
        closeButton.active: false
        PopupMessage { glyph: "compass"; tint: Style.Action; titleKey: "tour_title"; textKey: "tour_text" }
        BigButton { id: start; objectName: "confirmButton"; key: "tour_start" }
        SecondaryButton { id: skip; objectName: "closeButton"; key: "tour_skip" }
    }
}
