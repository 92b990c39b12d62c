import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Popup
        buttonName: "finishLevelUpButton"
        titleKey: "tutorial_online_finish_now_title"
        textKey: "tutorial_online_finish_now_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
