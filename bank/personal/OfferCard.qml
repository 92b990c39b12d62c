import Bank
import Bank.Layouts
import Engine.Ui
import UI
import UI.Layouts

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
    TranslatableText { id: title; x: 336; y: 30; width: 648; height: 60; style: TextStyle.Heading; wrap: false; catchesPointers: false }
    HorizontalGroup { id: column; x: 336; y: 108; width: 648; height: 144; spacing: 12; expandHeight: true }
    TimeLeft { id: time; x: 336; y: 300 }
    StoreButton { id: price; x: 600; y: 276; width: 384; height: 108; style: Style.Promotion }
}
