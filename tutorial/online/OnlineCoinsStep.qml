import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint

    TimedHint {
        id: hint
        titleKey: "tutorial_online_coins_title"
        components: CoinsTutorialText { text: hint.words }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "online_leave_bank" }] }
}
