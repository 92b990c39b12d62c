import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint
    delay: 0.5

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "closeBtn"
        titleKey: "tutorial_online_leave_bank_title"
        textKey: "tutorial_online_leave_bank_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
