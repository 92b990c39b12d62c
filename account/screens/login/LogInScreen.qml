import UI.Layouts
import Account
import Engine.Ui
import UI

LogInScreenCanvas {
    ui: page
    gamesAccountLogin: games
    deviceAccountLogin: device
    gameCentreLogin: centre
    systemAccountLogin: system
    socialAccountLogin: social
    guestLogin: guest
    loadersParent: loaders

    Node {
        id: page
        stretch: true
        WelcomePage {
            titleKey: "login_title"
            textKey: "login_text"
            HorizontalGroup {
                spacing: 24
                expandWidth: true
                SecondaryButton { id: games; objectName: "gamesAccountLogin"; key: "login_games_account" }
                SecondaryButton { id: centre; objectName: "gameCentreLogin"; key: "login_games_account" }
                SecondaryButton { id: device; objectName: "deviceAccountLogin"; key: "login_device_account" }
                SecondaryButton { id: system; objectName: "systemAccountLogin"; key: "login_device_account" }
                SecondaryButton { id: social; objectName: "socialAccountLogin"; key: "login_social_account" }
            }
            BigButton { id: guest; objectName: "guestLogin"; key: "login_guest" }
        }
    }
    StyledPanel {
        id: loaders
        active: false
        stretch: true
        style: Style.PopupDarkBackground
        DefaultLoader {}
    }
}
