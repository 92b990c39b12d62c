import UI.Layouts
import Account

IDFAScreenCanvas {
    continueButton: next
    WelcomePage {
        titleKey: "consent_title"
        textKey: "consent_text"
        BigButton { id: next; objectName: "continueButton"; key: "consent_continue" }
    }
}
