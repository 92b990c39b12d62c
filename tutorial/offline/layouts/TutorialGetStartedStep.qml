import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    GetStartedStep {
        id: page
        stretch: true
        tutorialStepIndex: 3
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption

        GuideCard {
            GuideWords { titleKey: "tutorial_start_title"; textKey: "tutorial_start_text" }
            BigButton { id: proceed; key: "tutorial_get_started" }
        }
        StoryTopBar { cashAmount: 50000 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, EndTutorial {}] }
}
