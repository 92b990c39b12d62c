import UI.Layouts
import Engine.Ui
import Portfolio
import UI

PortfolioRentUI {
    collectRentButton: collect
    boostRentButton: boost
    rentToCollect: waiting
    estimatedProfit: daily
    boostTranslatableLabel: dailyLabel
    boostActiveFrame: boosted

    StyledPanel {
        stretch: true
        radius: Radius.Card
        style: Style.Card
        shadow: 24
        shadowDrop: 6
        components: VerticalGroup { padding: 36; spacing: 24; align: Group.MiddleLeft }

        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft

            VerticalGroup {
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText { key: "portfolio_rent_to_collect_label"; style: TextStyle.SmallSoft; wrap: false }
                ExtendedText { id: waiting; style: TextStyle.Figure; wrap: false }
            }
            ShiningButton { id: collect; objectName: "collectRentButton"; width: 420; shimmer.autoPlay: false; components: RentButton { caption: collect.caption } }
        }
        StyledPanel { style: Style.Line; components: LayoutElement { preferredHeight: 3 } }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft

            VerticalGroup {
                align: Group.MiddleLeft
                components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

                TranslatableText {
                    id: dailyLabel
                    key: "buy_property_estimated_rent_label"
                    style: TextStyle.SmallSoft
                    wrap: false
                }
                ExtendedText { id: daily; style: TextStyle.Heading; wrap: false }
            }
            SecondaryButton { id: boost; objectName: "boostRentButton"; width: 420; key: "portfolio_boost_button" }
        }
    }
    StyledPanel {
        id: boosted
        active: false
        stretch: true
        radius: Radius.Card
        hollow: true
        borderWidth: 6
        borderStyle: Style.Good
        catchesPointers: false
    }
}
