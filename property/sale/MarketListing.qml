import Portfolio.Layouts
import Property.Layouts
import UI.Layouts
import Engine.Ui
import Property
import UI

SellPropertyToMarketContent {
    sharesSlider: choice.slider
    sharesText: choice.amount
    valueText: worth
    priceText: fee
    taxText: tax
    constructionWarning: warning
    marketButton: list
    timesParent: times
    timeToggle: DurationChip {}
    components: VerticalGroup { spacing: 24 }

    SharesSlider { id: choice; slider.singleSteps: true }
    VerticalGroup {
        spacing: 12
        TranslatableText { key: "venue_card_auction_duration"; style: TextStyle.SmallSoft }
        HorizontalGroup { id: times; spacing: 18; components: ToggleGroup {} }
    }
    CardBox {
        HorizontalGroup {
            spacing: 18
            align: Group.MiddleLeft
            Caption { key: "venue_card_shares_value" }
            ExtendedText { id: worth; style: TextStyle.Heading; wrap: false }
        }
        HorizontalGroup {
            spacing: 18
            align: Group.MiddleLeft
            Caption { key: "venue_card_listing_fee" }
            ExtendedText { id: fee; style: TextStyle.Heading; wrap: false }
        }
        TranslatableText { id: tax; style: TextStyle.SmallSoft }
    }
    LostLevelWarning { id: warning }
    BigButton { id: list; objectName: "confirmListing"; key: "venue_card_start_auction" }
}
