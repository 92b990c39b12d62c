import Account
import UI.Layouts

IDFAScreenCanvas {
    continueButton: next
    WelcomePage {
        titleKey: "consent_title"
        textKey: "consent_text"
        BigButton { id: next; objectName: "continueButton"; key: "consent_continue" }
    }
}
