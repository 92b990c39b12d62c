import Property.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

// What a venue is: its icon, category, place and shares, and its building with the level.
PropertyInfo {
    // What the number of shares means.
    property alias sharesKey: meaning.key
    active: false
    height: 288
    venueIcon: icon
    categoryText: category
    addressText: address
    sharesText: shares
    levelText: level
    levelButton: building
    levelImage: art
    levelUpIcon: arrow
    categoryButton: kind

    CardGround {}
    Button {
        id: kind
        anchorMin: "0,1"
        anchorMax: "0,1"
        offsetMin: "30,-168"
        offsetMax: "156,-30"
        ListVenueIcon { id: icon; width: 126; height: 138 }
    }
    TranslatableText { id: category; anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "180,-102"; offsetMax: "-288,-42"; style: TextStyle.Heading; wrap: false }
    ExtendedText { id: address; anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "180,-150"; offsetMax: "-288,-102"; style: TextStyle.BodySoft; wrap: false }
    StyledPanel {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "30,24"
        offsetMax: "-300,102"
        radius: Radius.Chip
        style: Style.BgLayer03
        components: HorizontalGroup { paddingLeft: 24; paddingRight: 24; spacing: 12; align: Group.MiddleLeft }
        Caption { id: meaning; key: "venue_card_shares" }
        ExtendedText { id: shares; style: TextStyle.Heading; wrap: false }
    }
    Button {
        id: building
        anchorMin: "1,0"
        anchorMax: "1,1"
        offsetMin: "-276,18"
        offsetMax: "-24,-12"
        pressedScale: 0.96
        components: ButtonAudioListener {}

        Image { anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "0,24"; offsetMax: "0,0"; keepAspect: true; components: RuntimeTextureBundleLoader { id: art } }
        StyledPanel {
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            offsetMin: "-96,6"
            offsetMax: "96,60"
            radius: Radius.Round
            style: Style.DarkBox
            components: [HorizontalGroup { spacing: 9; align: Group.MiddleCenter }, ReadingOrder {}]
            TranslatableText { key: "venue_card_level"; style: TextStyle.Badge; wrap: false }
            ExtendedText { id: level; style: TextStyle.Badge; wrap: false }
        }
        StyledPanel {
            id: arrow
            active: false
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-72,-78"
            offsetMax: "0,-6"
            radius: Radius.Round
            style: Style.BgBarPositive
            shadow: 12
            shadowDrop: 4
            StyledIcon { stretch: true; margin: 12; glyph: "arrow-up-bold"; style: Style.BgLayer01 }
        }
    }
}
