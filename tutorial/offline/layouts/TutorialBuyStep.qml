import Portfolio.Layouts
import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialStep {
    layout: page
    delay: 0

    BuyPropertyStep {
        id: page
        stretch: true
        tutorialStepIndex: 2
        proceedButton: proceed
        skipButton: skip
        skipText: skip.caption
        topbar: bar

        GuideCard {
            GuideWords { titleKey: "tutorial_buy_title"; textKey: "tutorial_buy_text" }
            StyledPanel {
                radius: Radius.Card
                style: Style.Page
                components: [
                    VerticalGroup { padding: 36; spacing: 30 },
                    TutorialNearbyVenueView {
                        propertyName: venue
                        propertyAdress: address
                        sharesToBuy: proceed.caption
                        sharesPrice: price.value
                        sharesAmount: shares.value
                    }
                ]

                HorizontalGroup {
                    spacing: 30
                    align: Group.MiddleLeft
                    StoryVenueIcon { components: LayoutElement { preferredWidth: 150; preferredHeight: 165 } }
                    VerticalGroup {
                        components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }
                        ExtendedText { id: venue; style: TextStyle.Title; wrap: false }
                        ExtendedText { id: address; style: TextStyle.BodySoft; wrap: false }
                    }
                }
                HorizontalGroup {
                    spacing: 18
                    CertificateFact { id: shares; key: "venue_card_shares_for_sale"; groundStyle: Style.Card }
                    CertificateFact { id: price; key: "tutorial_share_price"; groundStyle: Style.Card }
                }
                BigButton { id: proceed; key: "action_buy" }
            }
        }
        StoryTopBar { id: bar; cashAmount: 120000 }
        SkipButton { id: skip }
    }
    TutorialStepActions { components: [MakeStepDoneAction {}, DoneStepAction {}, NextStepAction { nextStep: "offline_certificate" }] }
}
