import Property.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

AuctionInfo {
    active: false
    timeLeft: time
    taxText: tax
    priceText: fee
    lockedPlaceButtonText: reason
    placeButton: place
    priceInputWithButtons: amount
    components: VerticalGroup { padding: 36; spacing: 24 }

    CardGround {}
    HorizontalGroup {
        spacing: 12
        align: Group.MiddleLeft
        TranslatableText { key: "auction_your_bid"; style: TextStyle.Heading; components: LayoutElement { flexibleWidth: 1 } }
        StyledIcon { width: 48; height: 48; glyph: "clock"; style: Style.TrendHighlight }
        ExtendedText { id: time; style: TextStyle.Heading; wrap: false; tabularDigits: true }
    }
    PriceInput { id: amount }
    HorizontalGroup {
        spacing: 12
        align: Group.MiddleLeft
        TranslatableText { key: "auction_bid_fee"; style: TextStyle.BodySoft; wrap: false }
        ExtendedText { id: fee; style: TextStyle.BodyBold; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
        TranslatableText { id: tax; key: "sellproperty_taxation_label"; style: TextStyle.BodySoft; wrap: false }
    }
    TranslatableText { id: reason; active: false; style: TextStyle.BodyBold; textColor: Style.Positive; align: Label.Center }
    BigButton { id: place; key: "auction_place_bid" }
}
