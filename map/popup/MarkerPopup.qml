import UI.Layouts
import Core
import Engine.Ui
import Map
import UI

MarkerPopup {
    background: place
    nearData: near
    premiumMarkerData: premium

    Node {
        id: place
        anchorMin: "0.5,0"
        anchorMax: "0.5,0"
        pivot: "0.5,0"
        sizeDelta: "1032x432"
        anchoredPosition: "0,222"

        NearMarkerContent {
            id: near
            active: false
            stretch: true
            viewButton: card.viewButton
            lockedTipButton: card.lockedTipButton
            closeButton: card.closeButton
            propertyName: card.title
            backgroundImage: card.head
            shares: card.shares
            sharesBg: card.sharesBg
            venueIcon: icon
            level: levelText
            MarkerCard {
                id: card
                StyledPanel {
                    anchorMin: "0,0.5"
                    anchorMax: "0,0.5"
                    sizeDelta: "180x180"
                    anchoredPosition: "126,0"
                    radius: Radius.Card
                    style: Style.Card
                    ListVenueIcon { id: icon; stretch: true; margin: 14 }
                }
                StyledPanel {
                    anchorMin: "0,0"
                    anchorMax: "0,0"
                    offsetMin: "240,30"
                    offsetMax: "420,84"
                    radius: Radius.Round
                    style: Style.Card
                    ExtendedText {
                        id: levelText
                        stretch: true
                        style: TextStyle.BodyBold
                        textSize: Style.Small
                        align: Label.Center
                        wrap: false
                    }
                }
            }
        }
        PremiumMarkerContent {
            id: premium
            active: false
            stretch: true
            viewButton: premiumCard.viewButton
            lockedTipButton: premiumCard.lockedTipButton
            closeButton: premiumCard.closeButton
            propertyName: premiumCard.title
            backgroundImage: premiumCard.head
            shares: premiumCard.shares
            sharesBg: premiumCard.sharesBg
            premiumVenueIcon: premiumIcon
            premiumHeader: header
            MarkerCard {
                id: premiumCard
                Panel {
                    stretch: true
                    radiusTopLeft: Radius.Sheet
                    radiusTopRight: Radius.Sheet
                    shape: Image.Covering
                    components: RuntimeTextureBundleLoader { id: header }
                }
                StyledPanel {
                    anchorMin: "0,0.5"
                    anchorMax: "0,0.5"
                    sizeDelta: "180x180"
                    anchoredPosition: "126,0"
                    radius: Radius.Card
                    style: Style.Card
                    ListPremiumIcon { id: premiumIcon; stretch: true; margin: 14 }
                }
                StyledPanel {
                    anchorMin: "0,0"
                    anchorMax: "0,0"
                    offsetMin: "240,30"
                    offsetMax: "456,84"
                    radius: Radius.Round
                    style: Style.PremiumBackground03
                    TranslatableText {
                        stretch: true
                        key: "marker_premium"
                        style: TextStyle.BodyBold
                        textSize: Style.Small
                        align: Label.Center
                        wrap: false
                    }
                }
            }
        }
    }
}
