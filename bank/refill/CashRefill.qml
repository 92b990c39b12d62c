import UI.Layouts
import Bank
import Engine.Ui
import UI

CashRefillContent {
    stretch: true
    closeButton: close
    refillButton: refill
    slider: amount
    rateText: rate
    cashAfterText: cash
    coinsPriceText: coins
    refillDescription: description
    components: VerticalGroup { padding: 36; paddingTop: 0; paddingBottom: 60; spacing: 30 }

    HorizontalGroup {
        paddingLeft: 12
        align: Group.MiddleLeft
        TranslatableText { key: "refill_title"; style: TextStyle.Title; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
        RoundButton { id: close; width: 108; height: 108; glyph: "close" }
    }
    StyledPanel {
        radius: Radius.Card
        style: Style.Card
        components: [VerticalGroup { padding: 36; spacing: 18; align: Group.MiddleCenter }, LayoutElement { flexibleHeight: 1 }]

        HorizontalGroup {
            height: 384
            spacing: 48
            align: Group.MiddleCenter
            Image { width: 288; height: 384; picture: "assets_cards/card_coin_03" }
            StyledIcon { width: 96; height: 96; glyph: "arrow-right-bold"; style: Style.SoftInk }
            Image { width: 288; height: 384; picture: "assets_cards/card_cash_01" }
        }
        ExtendedText { id: rate; style: TextStyle.Heading; align: Label.Center }
        TranslatableText { id: description; style: TextStyle.SmallSoft; align: Label.Center }
    }
    HorizontalGroup {
        spacing: 24
        StyledPanel {
            radius: Radius.Card
            style: Style.CoinsTint
            components: [VerticalGroup { padding: 24 }, LayoutElement { preferredWidth: 0; flexibleWidth: 1 }]
            TranslatableText { key: "refill_you_pay"; style: TextStyle.SmallSoft; align: Label.Center }
            ExtendedText { id: coins; style: TextStyle.Figure; align: Label.Center; wrap: false }
        }
        StyledPanel {
            radius: Radius.Card
            style: Style.GoodTint
            components: [VerticalGroup { padding: 24 }, LayoutElement { preferredWidth: 0; flexibleWidth: 1 }]
            TranslatableText { key: "refill_cash_after"; style: TextStyle.SmallSoft; align: Label.Center }
            ExtendedText { id: cash; style: TextStyle.Figure; align: Label.Center; wrap: false }
        }
    }
    AmountSlider { id: amount; singleSteps: true }
    BigButton { id: refill; key: "refill_button" }
}
