import UI.Layouts
import Engine.Ui
import Platform
import UI

// An amount to type, between a minus and a plus.
PriceInputWithButtons {
    priceInputField: field
    priceMinusButton: minus
    pricePlusButton: plus
    components: HorizontalGroup { spacing: 24; align: Group.MiddleCenter }

    RoundButton { id: minus; glyph: "minus" }
    TextField {
        id: field
        height: 120
        keyboard: TextField.Digits
        characterLimit: 18
        liveFilter: PriceAmountLiveDecorationFilter {}
        postFilter: PriceAmountPostDecorationFilter {}
        label: amount
        focusMark: ring
        components: LayoutElement { flexibleWidth: 1 }
        StyledPanel { stretch: true; radius: Radius.Button; style: Style.BgLayer03 }
        StyledPanel { id: ring; stretch: true; radius: Radius.Button; hollow: true; borderWidth: 6; borderStyle: Style.BgBarPositive }
        ExtendedText { id: amount; stretch: true; margin: 18; style: TextStyle.Figure; align: Label.Center; wrap: false }
    }
    RoundButton { id: plus; glyph: "plus" }
}
