import Bank.Layouts
import UI.Layouts
import Bank
import Core
import Engine.Ui
import UI

StarterPackItem {
    starterPackButton: card
    starterPackButtonDownbar: price
    titleText: title
    coinsRewardsText: coins
    cashRewardsText: cash
    skillsRewardsText: skills
    backgroundImage: background
    headerImage: header
    badgeImage: badge
    crossedPrice: crossed
    badgeTextStyleLayout: badgeText

    ShopCard { id: card }
    Panel { stretch: true; radius: Radius.Card; catchesPointers: false; components: RuntimeTextureBundleLoader { id: background } }
    Panel {
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-114"
        offsetMax: "0,0"
        shape: Image.Covering
        radiusTopLeft: Radius.Card
        radiusTopRight: Radius.Card
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: header }
        TranslatableText { id: title; stretch: true; margin: 12; style: TextStyle.Badge; align: Label.Center; catchesPointers: false }
    }
    Image {
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        offsetMin: "-66,-258"
        offsetMax: "66,-126"
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: badge }
        TranslatableText { id: badgeText; stretch: true; key: "starter_pack_badge"; align: Label.Center; catchesPointers: false }
    }
    VerticalGroup {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "12,162"
        offsetMax: "-12,-264"
        spacing: 6
        align: Group.MiddleCenter
        ExtendedText { id: coins; style: TextStyle.Heading; align: Label.Center; wrap: false; catchesPointers: false }
        ExtendedText { id: cash; style: TextStyle.BodyBold; align: Label.Center; wrap: false; catchesPointers: false }
        StyledPanel {
            active: false
            radius: Radius.Chip
            style: Style.Header
            catchesPointers: false
            components: VerticalGroup { padding: 6 }
            TranslatableText { id: skills; style: TextStyle.SmallOnDark; align: Label.Center; catchesPointers: false }
        }
    }
    Node {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "18,18"
        offsetMax: "-18,126"
        StoreButton { id: price; stretch: true }
        Image {
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-118,-20"
            offsetMax: "-2,22"
            rotation: -6
            catchesPointers: false
            components: RuntimeTextureBundleLoader { id: crossed }
        }
    }
}
