import Bank.Layouts
import UI.Layouts
import Bank
import Engine.Ui
import UI

// What the templates of personalised offers share. What is written in it, their slots, stands below the title.
OfferItem {
    property alias titleKey: title.key
    default property alias rewards: column.data

    height: 408
    timerText: time.label
    card: ground
    buyButton: price

    ShopCard { id: ground }
    StyledPanel { x: 24; y: 24; width: 280; height: 360; radius: Radius.Button; style: Style.PromotionTint; catchesPointers: false }
    Panel {
        x: 24
        y: 24
        width: 280
        height: 360
        radius: Radius.Button
        shape: Image.Covering
        catchesPointers: false
        components: [RemotePicture {}, BlueprintImagePlacement { imagePlacement: "background" }]
    }
    TranslatableText { id: title; anchorMin: "0,1"; anchorMax: "1,1"; offsetMin: "336,-90"; offsetMax: "-24,-30"; style: TextStyle.Heading; wrap: false; catchesPointers: false }
    HorizontalGroup {
        id: column
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "336,-252"
        offsetMax: "-24,-108"
        spacing: 12
        expandHeight: true
    }
    TimeLeft { id: time; x: 336; y: 300 }
    Node {
        anchorMin: "1,0"
        anchorMax: "1,0"
        offsetMin: "-408,24"
        offsetMax: "-24,132"
        StoreButton { id: price; stretch: true; style: Style.Promotion }
    }
}
