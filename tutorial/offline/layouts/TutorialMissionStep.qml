import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    MissionStep {
        id: page
        stretch: true
        tutorialStepIndex: 1
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption

        GuideCard {
            GuideWords { titleKey: "tutorial_mission_title"; textKey: "tutorial_mission_text" }
            BigButton { id: proceed; key: "tutorial_next" }
        }
        StoryTopBar { cashAmount: 120000 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "offline_near_buy_map" }] }
}
