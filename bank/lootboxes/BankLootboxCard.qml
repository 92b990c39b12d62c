import Bank.Layouts
import UI.Layouts
import Bank
import Core
import Engine.Ui
import UI

LootboxItem {
    height: 492
    background: picture
    gradient: ground
    header: beam
    chestImage: chest
    titleText: title
    timerText: time.label
    sharesText: shares
    profitText: profit
    timesText: times
    venueIcon: icon
    buyButtonBackground: card
    buyProductButton: price
    helpButton: help

    ShopCard { id: card; style: Style.Header }
    Panel { stretch: true; radius: Radius.Card; catchesPointers: false; components: RuntimeTextureBundleLoader { id: ground } }
    Panel {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-120"
        offsetMax: "0,0"
        shape: Image.Covering
        radiusTopLeft: Radius.Card
        radiusTopRight: Radius.Card
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: beam }
    }
    ListPremiumIcon { id: icon; active: false; x: 24; y: 12; width: 87; height: 96 }
    ExtendedText {
        id: title
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "132,-120"
        offsetMax: "-132,0"
        style: TextStyle.HeadingOnDark
        wrap: false
        catchesPointers: false
    }
    RoundButton {
        id: help
        anchorMin: "1,1"
        anchorMax: "1,1"
        pivot: "1,1"
        anchoredPosition: "-18,-12"
        width: 96
        height: 96
        glyph: "help"
    }

    CardBackground { id: picture; x: 24; y: 144; width: 420; height: 324; picture.radius: Radius.Button; placeholder.radius: Radius.Button }
    Image { x: 252; y: 246; width: 216; height: 216; catchesPointers: false; components: RuntimeTextureBundleLoader { id: chest } }
    TimeLeft { id: time; x: 36; y: 156 }
    StyledPanel {
        x: 36
        y: 396
        width: 228
        height: 60
        radius: Radius.Round
        style: Style.Promotion
        catchesPointers: false
        TranslatableText { id: times; stretch: true; style: TextStyle.Badge; align: Label.Center; wrap: false; catchesPointers: false }
    }

    StyledPanel {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "468,-336"
        offsetMax: "-24,-144"
        radius: Radius.Button
        style: Style.Card
        catchesPointers: false
        TranslatableText { x: 24; y: 12; width: 288; height: 84; key: "bank_lootbox_shares"; style: TextStyle.SmallSoft; catchesPointers: false }
        ExtendedText {
            id: shares
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-204,-96"
            offsetMax: "-24,-12"
            text: "–"
            style: TextStyle.BodyBold
            align: Label.Right
            catchesPointers: false
        }
        TranslatableText { x: 24; y: 96; width: 288; height: 84; key: "bank_lootbox_profit"; style: TextStyle.SmallSoft; catchesPointers: false }
        ExtendedText {
            id: profit
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-204,-180"
            offsetMax: "-24,-96"
            text: "–"
            style: TextStyle.BodyBold
            align: Label.Right
            catchesPointers: false
        }
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "468,24"
        offsetMax: "-24,132"
        StoreButton { id: price; stretch: true }
    }
}
