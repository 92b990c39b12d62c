import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

// Dims all but one control.
TutorialIndicatorLayout {
    property alias titleKey: guide.titleKey
    property alias textKey: guide.textKey

    stretch: true
    checker: touches
    indicator: spot
    shade: dim
    bubble: card
    skipButton: skip

    TutorialInputChecker { id: touches }
    Node {
        id: spot
        objectName: "spotlight"
        active: false
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        // A border so wide that it covers the rest of any screen.
        StyledPanel { id: dim; stretch: true; margin: -4012; radius: Radius.Card; hollow: true; borderWidth: 4000; borderStyle: Style.PopupDarkBackground; catchesPointers: false }
        // What is dimmed takes no tap.
        Panel { alpha: 0; anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "-4000,0"; offsetMax: "4000,4000" }
        Panel { alpha: 0; anchorMin: "0,0"; anchorMax: "1,0"; offsetMin: "-4000,-4000"; offsetMax: "4000,0" }
        Panel { alpha: 0; anchorMin: "0,0"; anchorMax: "0,1"; offsetMin: "-4000,0"; offsetMax: "0,0" }
        Panel { alpha: 0; anchorMin: "1,0"; anchorMax: "1,1"; offsetMin: "0,0"; offsetMax: "4000,0" }
        StyledPanel {
            stretch: true
            margin: -15
            radius: Radius.Card
            hollow: true
            borderWidth: 9
            borderStyle: Style.Coins
            catchesPointers: false
            components: HighlightMarkerIconAnimation { downScale: 1; upScale: 1.02; opacityDuration: 0.6; upOpacity: 1 }
        }
    }
    GuideCard {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        pivot: "0.5,0.5"
        GuideWords { id: guide }
        LeaveTourButton { id: skip }
    }
}
