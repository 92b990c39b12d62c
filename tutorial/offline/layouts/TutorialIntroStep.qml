import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    IntroStep {
        id: page
        stretch: true
        tutorialStepIndex: 1
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption

        GuideCard {
            GuideWords { titleKey: "tutorial_intro_title"; textKey: "tutorial_intro_text" }
            BigButton { id: proceed; key: "tutorial_next" }
        }
        StoryTopBar { cashAmount: 120000 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "offline_mission" }] }
}
