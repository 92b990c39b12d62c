import UI.Layouts
import Engine.Ui
import Market
import UI

OfferPrice {
    input: amount
    lowPriceErrorMessage: low
    highPriceErrorMessage: high
    components: VerticalGroup { spacing: 12 }

    TranslatableText { key: "offer_your_price"; style: TextStyle.BodySoft; align: Label.Center }
    PriceInput { id: amount }
    // Keeps its room, so that the buttons do not move while the player types.
    Node {
        height: 42
        TranslatableText { id: low; active: false; stretch: true; key: "offer_price_too_low"; style: TextStyle.BodyNegative; align: Label.Center }
        TranslatableText { id: high; active: false; stretch: true; key: "offer_price_too_high"; style: TextStyle.BodyNegative; align: Label.Center }
    }
}
