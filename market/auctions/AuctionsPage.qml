import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

AuctionsContent {
    stretch: true
    auctionList: list

    Auctions {
        id: list
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "0,0"
        offsetMax: "0,-156"
        rowGap: 25
        bottomPadding: 300
        sortingButton: sort
        filteringButton: filter
    }
    HorizontalGroup {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "48,-132"
        offsetMax: "-36,-12"
        spacing: 24
        align: Group.MiddleLeft
        TranslatableText { key: "auctions_title"; style: TextStyle.Title; components: LayoutElement { flexibleWidth: 1 } }
        ChoiceButton { id: sort; glyph: "sort" }
        ChoiceButton { id: filter; glyph: "filter-variant" }
    }
}
