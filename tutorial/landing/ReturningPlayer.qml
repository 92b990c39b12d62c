import UI.Layouts
import Tutorial

ReturningPlayerScreen {
    newPlayerButton: newPlayer
    returningPlayerButton: returning
    WelcomePage {
        titleKey: "landing_title"
        textKey: "landing_text"
        BigButton { id: newPlayer; objectName: "newPlayerButton"; key: "landing_new_player" }
        SecondaryButton { id: returning; objectName: "returningPlayerButton"; key: "landing_returning_player" }
    }
}
