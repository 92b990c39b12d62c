import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    NearbuymapStep {
        id: page
        stretch: true
        tutorialStepIndex: 2
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption

        Button {
            id: proceed
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "300x330"
            anchoredPosition: "0,165"
            components: ButtonAudioListener {}
            Panel { stretch: true; alpha: 0 }
            PointingHand { anchoredPosition: "60,-48" }
        }
        GuideCard {
            GuideWords { titleKey: "tutorial_venue_title"; textKey: "tutorial_venue_text" }
        }
        StoryTopBar { cashAmount: 120000 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "offline_buy" }] }
}
