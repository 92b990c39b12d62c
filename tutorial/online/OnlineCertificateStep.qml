import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Popup
        buttonName: "toPortfolioButton"
        titleKey: "tutorial_online_certificate_title"
        textKey: "tutorial_online_certificate_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
