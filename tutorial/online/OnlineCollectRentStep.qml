import Tutorial.Layouts
import Tutorial

CollectPortfolioStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "collectRentButton"
        titleKey: "tutorial_online_collect_rent_title"
        textKey: "tutorial_online_collect_rent_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "online_to_bank" }] }
}
