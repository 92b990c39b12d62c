import UI.Layouts
import Core
import Dashboard
import Engine.Ui
import UI

RankingListItem {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x156"
    button: row
    background: tile
    highlight: own
    medal: disc
    avatar: picture
    nameText: name
    scoreText: score
    rankText: rank

    Button {
        id: row
        objectName: "playerButton"
        stretch: true
        pressedScale: 0.98
        components: ButtonAudioListener {}

        Image { stretch: true; shape: Image.Sliced; components: RuntimeTextureBundleLoader { id: tile; automaticMultiplier: false } }
        StyledPanel { id: own; stretch: true; radius: Radius.Card; style: Style.GoodTint; borderWidth: 6; borderStyle: Style.Good }
        StyledPanel { id: disc; x: 36; y: 33; width: 90; height: 90; radius: Radius.Round; style: Style.Coins }
        ExtendedText { id: rank; x: 15; y: 33; width: 132; height: 90; style: TextStyle.Heading; align: Label.Center; wrap: false }
        FramedAvatar { id: picture; x: 150; y: 12; width: 132; height: 132 }
        EmojiExtendedText { id: name; anchorMin: "0,0"; anchorMax: "1,1"; offsetMin: "306,0"; offsetMax: "-324,0"; style: TextStyle.BodyBold; wrap: false }
        ExtendedText { id: score; anchorMin: "1,0"; anchorMax: "1,1"; offsetMin: "-312,0"; offsetMax: "-36,0"; style: TextStyle.Number; align: Label.Right; wrap: false }
    }
}
