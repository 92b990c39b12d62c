import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

// For a white ground.
LevelUpContent {
    currentLevel: level
    costInCash: price
    durationText: time
    terms: priceAndTime
    propertyValueEstimatonContent: value
    profitEstimationContent: profit
    blockedInfoText: blocked
    constructionText: construction
    levelUp: start
    components: VerticalGroup { spacing: 24 }

    HorizontalGroup {
        spacing: 24
        align: Group.MiddleLeft

        TranslatableText {
            key: "property_level_title"
            style: TextStyle.Heading
            wrap: false
            components: LayoutElement { flexibleWidth: 1 }
        }
        StyledPanel {
            width: 84
            height: 84
            radius: Radius.Round
            style: Style.Header

            ExtendedText { id: level; stretch: true; style: TextStyle.HeadingOnDark; align: Label.Center; wrap: false }
        }
    }
    LevelEstimation { id: value; titleKey: "property_level_value" }
    LevelEstimation { id: profit; titleKey: "portfolio_estimated_profit_label" }
    HorizontalGroup {
        id: priceAndTime
        paddingLeft: 30
        paddingRight: 30
        spacing: 24

        VerticalGroup {
            components: LayoutElement { preferredWidth: 100; flexibleWidth: 1.3 }

            TranslatableText { key: "property_level_price"; style: TextStyle.SmallSoft; wrap: false }
            ExtendedText { id: price; style: TextStyle.Heading; wrap: false; components: LayoutElement { minHeight: 54 } }
        }
        VerticalGroup {
            components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

            TranslatableText { key: "property_level_time"; style: TextStyle.SmallSoft; align: Label.Right; wrap: false }
            ExtendedText { id: time; style: TextStyle.Heading; align: Label.Right; wrap: false }
        }
    }
    TranslatableText { id: blocked; active: false; style: TextStyle.BodyNegative; align: Label.Center }
    TranslatableText { id: construction; active: false; style: TextStyle.BodyBold; align: Label.Center }
    BigButton { id: start; interactable: false; key: "property_level_button" }
}
