import UI.Layouts
import Engine.Ui
import Startup
import UI

UpdateAppPopup {
    updateButton: updateButton

    PopupFrame {
        closeButton.active: false
        PopupMessage { glyph: "download"; tint: Style.BgBarPositive; titleKey: "error_update_title"; textKey: "error_update_text" }
        BigButton { id: updateButton; key: "action_update" }
    }
}
