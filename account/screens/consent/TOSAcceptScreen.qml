import UI.Layouts
import Account
import Engine.Ui

ReadTOSScreenCanvas {
    acceptBtn: accept
    readTosBtn: terms
    readPrivacyBtn: privacy
    WelcomePage {
        titleKey: "terms_title"
        textKey: "terms_text"
        HorizontalGroup {
            spacing: 24
            expandWidth: true
            SecondaryButton { id: terms; objectName: "readTosBtn"; key: "terms_read_terms" }
            SecondaryButton { id: privacy; objectName: "readPrivacyBtn"; key: "terms_read_privacy" }
        }
        BigButton { id: accept; objectName: "acceptBtn"; key: "terms_accept" }
    }
}
