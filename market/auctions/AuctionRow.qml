import UI.Layouts
import Core
import Engine.Ui
import Market
import UI

AuctionElement {
    objectName: "auctionRow"
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x312"
    pressedScale: 0.98
    background: tile
    venueIcon: hexagon
    priceBackground: tag
    venueName: name
    venuePlace: place
    sharesValue: worth
    shares: count
    price: lowest
    bidders: hammers
    timeLeft: time
    ctaButton: bid
    defaultColorScheme: AuctionColorScheme {}
    playersPropertyColorScheme: AuctionColorScheme { priceBackgroundColorStyleID: Style.DarkBox; backgroundColorAlpha: 0.12 }
    bidWinningColorScheme: AuctionColorScheme { priceBackgroundColorStyleID: Style.BgBarPositive; backgroundColorAlpha: 0.2 }
    bidLoosingColorScheme: AuctionColorScheme { priceBackgroundColorStyleID: Style.BgBarNegative; backgroundColorAlpha: 0.16 }
    components: ButtonAudioListener {}

    Image {
        stretch: true
        shape: Image.Sliced
        components: RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false }
    }
    HorizontalGroup {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "36,-198"
        offsetMax: "-30,-24"
        spacing: 30
        align: Group.MiddleLeft
        ListVenueIcon { id: hexagon }
        VerticalGroup {
            spacing: 6
            align: Group.MiddleLeft
            components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
            ExtendedText { id: name; style: TextStyle.Heading; textSize: Style.BiggerNormal; wrap: false }
            ExtendedText { id: place; style: TextStyle.SmallSoft; wrap: false }
            HorizontalGroup {
                spacing: 36
                paddingTop: 6
                ExtendedText { id: count; style: TextStyle.BodyBold; wrap: false }
                ExtendedText { id: worth; style: TextStyle.Body; wrap: false }
            }
        }
        RoundButton { id: bid; glyph: "gavel"; style: Style.BgBarPositive; iconStyle: Style.BgLayer01 }
    }
    StyledPanel {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "42,102"
        offsetMax: "-30,105"
        style: Style.LabelBackground
    }
    HorizontalGroup {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "42,15"
        offsetMax: "-30,90"
        spacing: 12
        align: Group.MiddleLeft
        StyledIcon { width: 42; height: 42; glyph: "clock"; style: Style.CloseButtonPressedHighlight }
        ExtendedText { id: time; style: TextStyle.Body; wrap: false; components: LayoutElement { preferredWidth: 216 } }
        StyledPanel {
            radius: Radius.Round
            style: Style.DarkBox
            components: HorizontalGroup { padding: 6; paddingLeft: 30; paddingRight: 30 }
            ExtendedText { id: hammers; style: TextStyle.BodyOnDark; wrap: false }
        }
        Node { components: LayoutElement { flexibleWidth: 1 } }
        TranslatableText { key: "auction_minimum_bid"; style: TextStyle.SmallSoft; wrap: false }
        Node {
            components: HorizontalGroup { padding: 9; paddingLeft: 18; paddingRight: 18 }
            StyledPanel { id: tag; stretch: true; radius: Radius.Chip; components: LayoutElement { ignoreLayout: true } }
            ExtendedText { id: lowest; style: TextStyle.Heading; wrap: false }
        }
    }
}
