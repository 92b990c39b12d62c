import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "venueForBeginners"
        titleKey: "tutorial_online_nearby_title"
        textKey: "tutorial_online_nearby_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
