import UI.Layouts
import Engine.Ui
import Startup
import UI

StartQuestion {
    popup: frame
    title: message.title
    text: message.text
    firstButton: first
    firstText: first.caption
    secondButton: second
    secondText: second.caption
    components: [Canvas { order: -100 }, WholeWindow {}]

    Splash { id: splash }
    BundleLoadingContent { runner: splash.runner }
    PopupFrame {
        id: frame
        active: false
        closeButton.active: false
        PopupMessage { id: message; glyph: "account-key"; tint: Style.Bad }
        BigButton { id: first }
        SecondaryButton { id: second }
    }
}
