import Property.Layouts
import Rewards.Layouts
import UI.Layouts
import Core
import Engine.Ui
import Property
import UI

LootboxSectionContent {
    anchorMin: "0,0"
    anchorMax: "0,1"
    nextTabButton: next
    previousTabButton: previous
    helpButton: help
    buyButton: buy
    chestAmount: amount
    chanceForShare: chance
    estimatedDailyProfit: profit.amount
    chestImage: chest

    VerticalGroup {
        stretch: true
        padding: 36
        paddingTop: 24
        paddingBottom: 72
        spacing: 18
        StyledPanel {
            radius: Radius.Button
            style: Style.PremiumBackground
            components: LayoutElement { flexibleHeight: 1 }

            Image { anchorMin: "0.2,0"; anchorMax: "0.8,1"; offsetMin: "0,96"; offsetMax: "0,-24"; keepAspect: true; components: RuntimeTextureBundleLoader { id: chest } }
            TranslatableText { id: amount; anchorMin: "0,0"; anchorMax: "1,0"; offsetMin: "24,18"; offsetMax: "-24,96"; style: TextStyle.Figure; align: Label.Center; wrap: false }
            RoundButton { id: previous; anchorMin: "0,0.5"; anchorMax: "0,0.5"; anchoredPosition: "84,-12"; width: 96; height: 96; glyph: "chevron-left" }
            RoundButton { id: next; anchorMin: "1,0.5"; anchorMax: "1,0.5"; anchoredPosition: "-84,-12"; width: 96; height: 96; glyph: "chevron-right" }
        }
        HorizontalGroup {
            spacing: 18
            align: Group.MiddleLeft
            Caption { id: chance; style: TextStyle.Heading }
            ChancesButton { id: help; width: 96; height: 96 }
        }
        ProfitPerShare { id: profit }
        StoreButton { id: buy }
    }
}
