import Tutorial.Layouts
import Tutorial

CollectPortfolioStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "mapButton"
        titleKey: "tutorial_online_to_map_title"
        textKey: "tutorial_online_to_map_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
