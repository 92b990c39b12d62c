import UI.Layouts
import Bank
import Core
import Engine.Ui
import UI

StarterPackPopup {
    pack: face
    closeButton: close

    StyledPanel { stretch: true; style: Style.PopupDarkBackground }
    StarterPackItem {
        id: face
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "876x1188"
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
        closeButtonImage: cross

        Panel { stretch: true; radius: Radius.Sheet; shape: Image.Covering; components: RuntimeTextureBundleLoader { id: background } }
        Panel {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "0,-182"
            offsetMax: "0,0"
            radiusTopLeft: Radius.Sheet
            radiusTopRight: Radius.Sheet
            components: RuntimeTextureBundleLoader { id: header }
            TranslatableText { id: title; stretch: true; margin: 24; style: TextStyle.HeadingOnDark; textSize: Style.Large; align: Label.Center }
        }
        Node {
            anchorMin: "0.5,1"
            anchorMax: "0.5,1"
            offsetMin: "-300,-594"
            offsetMax: "300,-234"
            Image { x: 54; y: 18; width: 252; height: 336; rotation: -9; picture: "assets_cards/card_cash_01" }
            Image { x: 270; y: 12; width: 252; height: 336; rotation: 9; picture: "assets_cards/card_coin_04" }
            Image {
                x: 462
                y: -30
                width: 180
                height: 180
                components: RuntimeTextureBundleLoader { id: badge }
                TranslatableText { id: badgeText; stretch: true; key: "starter_pack_badge"; align: Label.Center }
            }
        }
        VerticalGroup {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "60,216"
            offsetMax: "-60,-618"
            spacing: 12
            align: Group.MiddleCenter
            ExtendedText { id: coins; style: TextStyle.Figure; align: Label.Center }
            ExtendedText { id: cash; style: TextStyle.Figure; align: Label.Center }
            StyledPanel {
                active: false
                width: 540
                radius: Radius.Round
                style: Style.Header
                components: VerticalGroup { padding: 12 }
                TranslatableText { id: skills; style: TextStyle.BodyOnDark; align: Label.Center }
            }
            TranslatableText { key: "starter_pack_once"; style: TextStyle.Small; align: Label.Center }
        }
        Node {
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "60,60"
            offsetMax: "-60,192"
            StoreButton { id: price; objectName: "redeemButton"; stretch: true }
            Image {
                anchorMin: "1,1"
                anchorMax: "1,1"
                offsetMin: "-176,-30"
                offsetMax: "-10,30"
                rotation: -6
                catchesPointers: false
                components: RuntimeTextureBundleLoader { id: crossed }
            }
        }
        Button {
            id: close
            anchorMin: "1,1"
            anchorMax: "1,1"
            offsetMin: "-84,-48"
            offsetMax: "36,72"
            pressedScale: 0.92
            components: ButtonAudioListener {}
            Image { stretch: true; components: RuntimeTextureBundleLoader { id: cross } }
        }
    }
}
