import Portfolio.Layouts
import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    CertificateTutorialStep {
        id: page
        stretch: true
        tutorialStepIndex: 2
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption
        propertyName: venue
        propertyValue: worth.value
        ownerName: owner
        ownerLevel: level.value
        sharesAmount: shares.value

        PopupFrame {
            card.style: Style.PremiumBackground02
            closeButton.active: false

            StyledPanel {
                stretch: true
                margin: 21
                radius: Radius.Card
                hollow: true
                borderWidth: 6
                borderStyle: Style.PremiumBackground03
                catchesPointers: false
                components: LayoutElement { ignoreLayout: true }
            }
            TranslatableText { key: "certificate_title"; style: TextStyle.Title; textColor: Style.CoinsGradient; align: Label.Center; wrap: false }
            StyledPanel {
                radius: Radius.Card
                style: Style.HeaderLight
                components: LayoutElement { preferredHeight: 288 }
                StoryVenueIcon { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "210x231" }
            }
            ExtendedText { id: venue; style: TextStyle.Title; align: Label.Center; wrap: false }
            HorizontalGroup {
                spacing: 18
                CertificateFact { id: shares; key: "certificate_shares" }
                CertificateFact { id: worth; key: "certificate_value" }
            }
            HorizontalGroup {
                spacing: 24
                align: Group.MiddleLeft
                StoryHero { components: LayoutElement { preferredWidth: 144; preferredHeight: 144 } }
                VerticalGroup {
                    components: LayoutElement { preferredWidth: 100; flexibleWidth: 2 }
                    TranslatableText { key: "certificate_owner"; style: TextStyle.SmallSoft; wrap: false }
                    ExtendedText { id: owner; style: TextStyle.Heading; wrap: false }
                }
                CertificateFact { id: level; key: "certificate_level" }
            }
            TranslatableText { key: "tutorial_certificate_text"; style: TextStyle.Body; align: Label.Center }
            BigButton { id: proceed; key: "tutorial_next" }
        }
        StoryTopBar { cashAmount: 0 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "offline_reward_cash" }] }
}
