import UI.Layouts
import Engine.Ui
import UI

// The price of something that is sold for money. Code gives it its product: ProductPurchaseButton::Init.
ProductPurchaseButton {
    property alias style: tap.style

    button: tap
    priceText: price
    loader: ring
    idleShimmerCompositeButton: tap.shimmer
    height: 132

    ShiningButton { id: tap; stretch: true; caption.active: false }
    ExtendedText {
        id: price
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "12,12"
        offsetMax: "-12,0"
        style: TextStyle.ButtonAsWritten
        align: Label.Center
        wrap: false
        catchesPointers: false
    }
    DefaultLoader { id: ring; scale: 0.8; anchoredPosition: "0,6" }
}
