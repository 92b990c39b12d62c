import UI.Layouts
import Engine.Ui
import Market
import UI

// Fills the transaction sheet; it needs some 1,220 units of height, and the chart takes what there is beyond.
InfluenceConverterContent {
    stretch: true
    xButton: close
    graphObject: rates
    paperworkObject: wait
    influenceAnimationRoot: gain
    loader: waiting
    components: VerticalGroup { padding: 36; paddingTop: 0; paddingBottom: 60; spacing: 24 }

    HorizontalGroup {
        paddingLeft: 12
        spacing: 24
        align: Group.MiddleLeft
        TranslatableText { key: "exchange_title"; style: TextStyle.Title; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
        RoundButton { id: close; width: 96; height: 96; glyph: "close" }
    }
    Node { id: waiting; components: [ListLoadingIndicator {}, LayoutElement { flexibleHeight: 1 }] }

    GraphConverter {
        id: rates
        active: false
        chart: line
        costPerCoin: rate
        influenceToTake: gain
        costInCoins: cost
        coinsSlider: amount
        exchangeButton: exchange
        converterTimer: timer
        components: [VerticalGroup { spacing: 24 }, LayoutElement { flexibleHeight: 1 }]

        StyledPanel {
            radius: Radius.Card
            style: Style.BgLayer01
            components: [VerticalGroup { padding: 36; spacing: 18 }, LayoutElement { flexibleHeight: 1 }]
            HorizontalGroup {
                align: Group.MiddleLeft
                TranslatableText { key: "exchange_rate_now"; style: TextStyle.BodySoft; components: LayoutElement { flexibleWidth: 1 } }
                ExtendedText { id: rate; style: TextStyle.Figure; wrap: false }
            }
            LineChart { id: line; lineWidth: 9; components: LayoutElement { preferredHeight: 180; flexibleHeight: 1 } }
            ConverterTimer {
                id: timer
                timerImage: left
                components: HorizontalGroup { spacing: 24; align: Group.MiddleLeft }
                TranslatableText { key: "exchange_next_rate"; style: TextStyle.SmallSoft; wrap: false }
                StyledPanel {
                    height: 12
                    radius: Radius.Round
                    style: Style.LabelBackground
                    components: LayoutElement { flexibleWidth: 1 }
                    StyledPanel {
                        id: left
                        stretch: true
                        radius: Radius.Round
                        style: Style.HyperlinkButtonPressedHighlight
                        fillMethod: Image.Horizontal
                        fillOrigin: Image.FromLeft
                    }
                }
            }
        }
        StyledPanel {
            radius: Radius.Card
            style: Style.BgLayer01
            components: VerticalGroup { padding: 36; spacing: 18 }
            HorizontalGroup {
                align: Group.MiddleCenter
                VerticalGroup {
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                    TranslatableText { key: "exchange_you_pay"; style: TextStyle.SmallSoft; align: Label.Center }
                    ExtendedText { id: cost; style: TextStyle.Figure; align: Label.Center; wrap: false }
                }
                StyledIcon { width: 72; height: 72; glyph: "arrow-right-bold"; style: Style.BgBarInactive }
                VerticalGroup {
                    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
                    TranslatableText { key: "exchange_you_get"; style: TextStyle.SmallSoft; align: Label.Center }
                    ExtendedText { id: gain; style: TextStyle.Figure; align: Label.Center; wrap: false }
                }
            }
            AmountSlider { id: amount }
            TranslatableText { key: "exchange_pause_hint"; style: TextStyle.SmallSoft; align: Label.Center }
        }
        BigButton { id: exchange; key: "exchange_action" }
    }

    PaperworkConverter {
        id: wait
        active: false
        timerText: time
        coinsText: price
        speedUpButton: speedUp
        components: [VerticalGroup { spacing: 24 }, LayoutElement { flexibleHeight: 1 }]

        StyledPanel {
            radius: Radius.Card
            style: Style.BgLayer01
            components: [VerticalGroup { padding: 60; spacing: 18; align: Group.MiddleCenter }, LayoutElement { flexibleHeight: 1 }]
            StyledPanel {
                width: 264
                height: 264
                radius: Radius.Round
                style: Style.PremiumBackground03
                StyledIcon { stretch: true; margin: 60; glyph: "timer-sand"; style: Style.DarkBox }
            }
            TranslatableText { key: "exchange_busy_title"; style: TextStyle.Heading; align: Label.Center }
            TranslatableText { key: "exchange_busy_text"; style: TextStyle.BodySoft; align: Label.Center }
            ExtendedText { id: time; height: 96; style: TextStyle.Figure; align: Label.Center; tabularDigits: true; components: TextLoadingIndicator {} }
        }
        StyledPanel {
            radius: Radius.Card
            style: Style.BgLayer01
            components: HorizontalGroup { padding: 36; align: Group.MiddleLeft }
            TranslatableText { key: "exchange_skip_price"; style: TextStyle.BodySoft; components: LayoutElement { flexibleWidth: 1 } }
            ExtendedText { id: price; width: 240; height: 72; style: TextStyle.Figure; align: Label.Right; wrap: false }
        }
        BigButton { id: speedUp; key: "exchange_skip_action" }
    }
}
