import Tutorial.Layouts
import Tutorial

ZanthoNearbyStep {
    layout: hint

    TimedHint {
        id: hint
        titleKey: "tutorial_online_zantho_title"
        textKey: "tutorial_online_zantho_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, ZanthoTutorialEvent {}] }
}
