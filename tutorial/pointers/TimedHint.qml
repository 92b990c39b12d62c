import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

// Words in the middle of the dimmed screen.
TutorialLayout {
    property alias titleKey: guide.titleKey
    property alias textKey: guide.textKey
    property alias words: guide.words

    stretch: true
    checker: touches
    skipButton: skip

    TutorialInputChecker { id: touches }
    StyledPanel { stretch: true; style: Style.PopupDarkBackground }
    GuideCard {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        pivot: "0.5,0.5"
        GuideWords { id: guide }
        LeaveTourButton { id: skip }
    }
}
