import Tutorial.Layouts
import Tutorial

MapEndStep {
    layout: hint

    ChestHint {
        id: hint
        type: PointingLayout.Default
        buttonName: "dashboardButton"
        titleKey: "tutorial_online_map_end_title"
        textKey: "tutorial_online_map_end_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, OnlineTutorialCompleteAction {}] }
}
