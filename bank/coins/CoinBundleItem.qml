import Bank.Layouts
import UI.Layouts
import Bank
import Core
import Engine.Ui
import UI

CoinPack {
    coinsText: amount
    purchaseBundle: card
    purchaseBundleButton: price
    labelText: label
    labelParent: badge
    bundleLoader: picture

    ShopCard { id: card }
    Image {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "18,198"
        offsetMax: "-18,-30"
        keepAspect: true
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: picture }
    }
    ExtendedText {
        id: amount
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "12,132"
        offsetMax: "-12,198"
        style: TextStyle.Heading
        align: Label.Center
        wrap: false
        catchesPointers: false
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "18,18"
        offsetMax: "-18,126"
        StoreButton { id: price; stretch: true }
    }
    StyledPanel {
        id: badge
        active: false
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        offsetMin: "-147,-39"
        offsetMax: "147,12"
        radius: Radius.Round
        style: Style.Promotion
        catchesPointers: false
        TranslatableText { id: label; stretch: true; margin: 12; style: TextStyle.Badge; align: Label.Center; wrap: false; catchesPointers: false }
    }
}
