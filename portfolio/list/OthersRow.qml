import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PortfolioElementWithoutEstimation {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x222"
    background: face.ground
    markerIcon: face.icon
    premiumVenueIcon: face.premiumIcon
    propertyName: face.title
    cityCountryText: face.place
    valuesOfShares: worth
    shares: owned
    auctionButton: offer

    RowFace {
        id: face

        HorizontalGroup {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "0,0"
            offsetMax: "-276,60"
            spacing: 36
            align: Group.MiddleLeft

            ExtendedText { id: owned; style: TextStyle.BodyBold; wrap: false }
            ExtendedText { id: worth; style: TextStyle.BodyBold; wrap: false }
        }
        BigButton {
            id: offer
            anchorMin: "1,0.5"
            anchorMax: "1,0.5"
            offsetMin: "-252,-57"
            offsetMax: "0,57"
            key: "portfolio_offer_button"
            caption.textSize: Style.Normal
            caption.offsetMin: "12,12"
            caption.offsetMax: "-12,0"
        }
    }
}
