import UI.Layouts
import Core
import Engine.Ui
import Market
import UI

OfferListItem {
    objectName: "offerRow"
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x300"
    pressedScale: 0.98
    loaderBackground: tile
    details: filled
    venueIcon: hexagon
    title: heading
    propertyName: name
    propertyAddress: place
    propertyValue: worth
    timeLeft: time
    components: ButtonAudioListener {}

    Image {
        stretch: true
        shape: Image.Sliced
        components: RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false }
    }
    VerticalGroup {
        id: filled
        active: false
        stretch: true
        StyledPanel {
            height: 90
            radiusTopLeft: Radius.Card
            radiusTopRight: Radius.Card
            style: Style.PremiumBackground03
            components: HorizontalGroup { paddingLeft: 36; paddingRight: 30; spacing: 18; align: Group.MiddleLeft }
            StyledIcon { width: 48; height: 48; glyph: "email"; style: Style.DarkBox }
            TranslatableText {
                id: heading
                key: "propertyoffer_description_my"
                style: TextStyle.BodyBold
                wrap: false
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
            }
        }
        HorizontalGroup {
            height: 210
            paddingLeft: 30
            paddingRight: 18
            spacing: 24
            align: Group.MiddleLeft
            ListVenueIcon { id: hexagon }
            VerticalGroup {
                spacing: 6
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                ExtendedText { id: name; style: TextStyle.Heading; textSize: Style.BiggerNormal; wrap: false }
                ExtendedText { id: place; style: TextStyle.SmallSoft; wrap: false }
                HorizontalGroup {
                    spacing: 12
                    align: Group.MiddleLeft
                    TranslatableText { id: worth; key: "offer_value_label_key"; style: TextStyle.BodyBold; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
                    StyledIcon { width: 42; height: 42; glyph: "clock"; style: Style.CloseButtonPressedHighlight }
                    ExtendedText { id: time; style: TextStyle.BodySoft; wrap: false; tabularDigits: true }
                }
            }
            StyledIcon { width: 60; height: 60; glyph: "chevron-right"; style: Style.BgBarInactive }
        }
    }
}
