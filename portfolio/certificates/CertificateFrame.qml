import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

// A deed in a golden line. What is written in it stands above the portfolio button; `art` lies on its banner.
CertificateView {
    property alias titleKey: title.key
    property alias bannerHeight: bannerSize.preferredHeight
    property alias art: art.data
    property alias sharesFact: shares
    property alias worthFact: worth
    default property alias body: extras.data

    stretch: true
    playerAvatar: avatar
    playerName: owner
    propertyName: venue
    propertySharesValueText: worth.value
    sharesText: shares.value
    levelText: level.value
    levelFact: level
    closeButton: frame.closeButton
    portfolioButton: portfolio
    backgroundImage: banner
    venueIcon: icon
    categoryText: category
    propertyAddress: place

    PopupFrame {
        id: frame
        card.style: Style.PremiumBackground02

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
        TranslatableText { id: title; style: TextStyle.Title; textColor: Style.CoinsGradient; align: Label.Center; wrap: false }
        StyledPanel {
            id: banner
            radius: Radius.Card
            style: Style.HeaderLight
            components: LayoutElement { id: bannerSize; preferredHeight: 288 }

            StyledPanel {
                anchorMin: "0.5,0.5"
                anchorMax: "0.5,0.5"
                sizeDelta: "258x258"
                radius: Radius.Round
                style: Style.PremiumBackground02
            }
            ListVenueIcon { id: icon; active: false; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "180x198" }
            Node { id: art; stretch: true }
        }
        VerticalGroup {
            spacing: 3

            ExtendedText { id: venue; style: TextStyle.Title; align: Label.Center; components: LayoutElement { preferredHeight: 84 } }
            TranslatableText { id: category; active: false; style: TextStyle.BodyBold; textColor: Style.Dark; align: Label.Center }
            ExtendedText { id: place; active: false; style: TextStyle.SmallSoft; align: Label.Center; wrap: false }
        }
        HorizontalGroup {
            spacing: 18

            CertificateFact { id: shares; key: "certificate_shares" }
            CertificateFact { id: worth; key: "certificate_value" }
            CertificateFact { id: level; active: false; key: "certificate_level" }
        }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft

            FramedAvatar { id: avatar; width: 144; height: 144 }
            VerticalGroup {
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { key: "certificate_owner"; style: TextStyle.SmallSoft; wrap: false }
                EmojiExtendedText { id: owner; style: TextStyle.Heading; wrap: false }
            }
        }
        VerticalGroup {
            spacing: 24

            VerticalGroup { id: extras; spacing: 24 }
            SecondaryButton { id: portfolio; objectName: "toPortfolioButton"; key: "certificate_portfolio_button" }
        }
    }
}
