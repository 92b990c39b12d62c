import Tutorial.Layouts
import Tutorial

CollectPortfolioStep {
    layout: hint
    delay: 2  // the collected rent is still flying

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "bankButton"
        titleKey: "tutorial_online_to_bank_title"
        textKey: "tutorial_online_to_bank_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
