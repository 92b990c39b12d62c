import Account
import Engine.Ui
import UI
import UI.Layouts

SkipOnlineTutorialPopup {
    confirmButton: start
    closeButton: skip
    PopupFrame {
        closeButton.active: false
        TranslatableText { key: "tour_title"; style: TextStyle.Title; align: Label.Center }
        TranslatableText { key: "tour_text"; style: TextStyle.BodySoft; align: Label.Center }
        BigButton { id: start; objectName: "confirmButton"; key: "tour_start" }
        SecondaryButton { id: skip; objectName: "closeButton"; key: "tour_skip" }
    }
}
