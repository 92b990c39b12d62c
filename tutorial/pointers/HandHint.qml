import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

// A hand on one control.
TutorialAgentMarkerLayout {
    property alias titleKey: guide.titleKey
    property alias textKey: guide.textKey

    stretch: true
    checker: touches
    handTransform: hand
    bubble: card

    TutorialInputChecker { id: touches }
    PointingHand { id: hand; objectName: "hand"; active: false }
    GuideCard {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        pivot: "0.5,0.5"
        borderWidth: 6
        borderStyle: Style.Coins
        GuideWords { id: guide }
    }
}
