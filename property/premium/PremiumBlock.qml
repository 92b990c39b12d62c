import Property.Layouts
import UI.Layouts
import Engine.Ui
import Property
import UI

// The picture of a premium venue, over its icon, its category and the shares that are still to be had.
PremiumInfo {
    active: false
    height: 660
    downloadableBackground: picture
    premiumVenueIcon: icon
    categoryName: category
    availableSharesText: shares

    CardGround {}
    CardBackground {
        id: picture
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "18,168"
        offsetMax: "-18,-18"
        picture.radius: Radius.Button
        placeholder.radius: Radius.Button
    }
    ListPremiumIcon { id: icon; x: 42; y: 438; width: 174; height: 192 }
    TranslatableText { id: category; anchorMin: "0,0"; anchorMax: "1,0"; offsetMin: "240,90"; offsetMax: "-36,150"; style: TextStyle.Heading; wrap: false }
    HorizontalGroup {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "240,24"
        offsetMax: "-36,90"
        spacing: 18
        align: Group.MiddleLeft
        Caption { key: "venue_card_shares_left" }
        ExtendedText { id: shares; style: TextStyle.Heading; wrap: false }
    }
}
