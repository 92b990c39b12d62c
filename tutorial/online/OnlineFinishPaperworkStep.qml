import Tutorial.Layouts
import Tutorial

FinishPortfolioStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "finishNowButton"
        titleKey: "tutorial_online_finish_paperwork_title"
        textKey: "tutorial_online_finish_paperwork_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "online_collect_rent" }] }
}
