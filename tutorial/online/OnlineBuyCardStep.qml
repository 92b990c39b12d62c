import Tutorial.Layouts
import Tutorial

TutorialStep {
    layout: hint

    HighlightHint {
        id: hint
        type: PointingLayout.Flyout
        buttonName: "buyButton"
        titleKey: "tutorial_online_buy_card_title"
        textKey: "tutorial_online_buy_card_text"
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}] }
}
