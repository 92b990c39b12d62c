import UI.Layouts
import Core
import Engine.Ui
import Nearby
import UI

VenueItemToBuy {
    objectName: "venueRow"
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x211"
    venueButton: tap
    background: tile
    venueIcon: icon
    premiumVenueIcon: premiumIcon
    noSharesImage: soldOut
    nameText: name
    locationText: place
    sharesText: shares
    rightText: standing
    beginnersMark: mark

    Button {
        id: tap
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,7"
        offsetMax: "0,0"
        pressedScale: 0.98
        disabledLook: ControlLook { opacity: 0.6 }
        components: ButtonAudioListener {}

        Image {
            stretch: true
            shape: Image.Sliced
            components: RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false }
        }
        HorizontalGroup {
            stretch: true
            paddingLeft: 24
            paddingRight: 36
            paddingTop: 12
            paddingBottom: 12
            spacing: 30
            align: Group.MiddleLeft

            ListVenueIcon { id: icon }
            ListPremiumIcon { id: premiumIcon; active: false }
            VerticalGroup {
                spacing: 6
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                ExtendedText { id: name; catchesPointers: false }
                ExtendedText { id: place; wrap: false; catchesPointers: false }
                HorizontalGroup {
                    spacing: 18
                    align: Group.MiddleLeft
                    ExtendedText { id: shares; style: TextStyle.BodyBold; textColor: Style.Neutral; wrap: false; catchesPointers: false }
                    StyledPanel {
                        id: soldOut
                        active: false
                        radius: Radius.Chip
                        style: Style.BgBarNegative
                        catchesPointers: false
                        components: HorizontalGroup { paddingLeft: 15; paddingRight: 15; paddingTop: 6; paddingBottom: 6 }
                        TranslatableText { key: "nearby_sold_out"; style: TextStyle.Badge; wrap: false; catchesPointers: false }
                    }
                }
            }
            TranslatableText {
                id: standing
                style: TextStyle.BodyBold
                textColor: Style.Positive
                align: Label.Right
                wrap: false
                catchesPointers: false
            }
            StyledIcon { width: 48; height: 48; glyph: "chevron-right"; style: Style.BgBarInactive; catchesPointers: false }
        }
    }
    Node { id: mark; objectName: "venueForBeginners"; stretch: true }
}
