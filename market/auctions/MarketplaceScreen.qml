import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

MarketplaceScreenCanvas {
    auctionList: list
    closeButton: close

    StyledPanel {
        stretch: true
        style: Style.BgLayer03

        Auctions {
            id: list
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-336"
            topPadding: 30
            rowGap: 30
            bottomPadding: 210
            emptiesOnScrollUp: true
            sortingButton: sort
            filteringButton: filter
        }
        StyledPanel {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-336"
            offsetMax: "0,0"
            style: Style.Header
            radiusBottomLeft: Radius.Sheet
            radiusBottomRight: Radius.Sheet
            components: HorizontalGroup { padding: 36; paddingLeft: 48; paddingTop: 180; spacing: 30; align: Group.MiddleLeft }
            RoundButton { id: close; glyph: "arrow-left" }
            TranslatableText {
                key: "marketplace_title"
                style: TextStyle.HeadingOnDark
                textSize: Style.Large
                wrap: false
                components: LayoutElement { flexibleWidth: 1 }
            }
            ChoiceButton { id: sort; glyph: "sort" }
            ChoiceButton { id: filter; glyph: "filter-variant" }
        }
    }
    TopBar {}
}
