import Tutorial.Layouts
import Tutorial

LawyerNearbyStep {
    layout: hint

    TimedHint {
        id: hint
        titleKey: "tutorial_online_lawyer_title"
        textKey: "tutorial_online_lawyer_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, LawyerTutorialEvent {}] }
}
