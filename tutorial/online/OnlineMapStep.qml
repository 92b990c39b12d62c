import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Default
        buttonName: "buyButton"
        titleKey: "tutorial_online_map_title"
        textKey: "tutorial_online_map_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
