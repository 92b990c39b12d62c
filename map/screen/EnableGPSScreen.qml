import UI.Layouts
import Engine.Ui
import Map
import UI

EnableGPSScreenCanvas {
    enableGPS: enable
    hint: hint
    WelcomePage {
        titleKey: "enable_location_title"
        textKey: "enable_location_text"
        TranslatableText { id: hint; active: false; style: TextStyle.BodyNegative; align: Label.Center }
        BigButton { id: enable; objectName: "enableGPS"; key: "enable_location_button" }
    }
}
