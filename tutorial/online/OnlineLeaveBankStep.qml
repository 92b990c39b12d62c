import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint
    delay: 0.5

    HighlightHint {
        id: hint
        // The bank's prices lie below: no touch but on the cross, or on the way out of the tour, ends this one.
        enableTimer: 86400
        type: PointingLayout.Flyout
        buttonName: "closeBtn"
        titleKey: "tutorial_online_leave_bank_title"
        textKey: "tutorial_online_leave_bank_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
