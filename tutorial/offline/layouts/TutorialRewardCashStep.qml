import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    RewardCashStep {
        id: page
        stretch: true
        tutorialStepIndex: 3
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption
        topBar: bar
        topBarCash: bar.cashSign

        GuideCard {
            GuideWords { titleKey: "tutorial_rent_title"; textKey: "tutorial_rent_text" }
            Image { keepAspect: true; picture: "ic_text_currencies/cash"; components: LayoutElement { preferredHeight: 180 } }
            BigButton { id: proceed; key: "tutorial_collect" }
        }
        StoryTopBar { id: bar; cashAmount: 0 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "offline_get_started" }] }
}
