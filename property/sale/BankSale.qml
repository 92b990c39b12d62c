import Portfolio.Layouts
import Property.Layouts
import UI.Layouts
import Engine.Ui
import Property
import UI

SellPropertyToBankContent {
    sharesSlider: choice.slider
    sharesText: choice.amount
    valueText: net
    taxText: tax
    constructionWarning: warning
    trendText: trend
    sellButton: sell
    components: VerticalGroup { spacing: 24 }

    SharesSlider { id: choice; slider.singleSteps: true }
    CardBox {
        HorizontalGroup {
            spacing: 18
            align: Group.MiddleLeft
            Caption { key: "venue_card_bank_pays" }
            ExtendedText { id: net; style: TextStyle.Heading; wrap: false }
        }
        TranslatableText { id: tax; style: TextStyle.SmallSoft }
        TranslatableText { id: trend; style: TextStyle.Small; textColor: Style.Promo }
    }
    LostLevelWarning { id: warning }
    NegativeButton { id: sell; objectName: "confirmSale"; key: "venue_card_sell" }
}
