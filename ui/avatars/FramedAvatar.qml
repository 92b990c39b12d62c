import Core
import Engine.Ui
import UI

// A player's round picture in the frame of the level. It may have any size, as wide as high.
PlayerAvatar {
    property alias levelSize: level.textSize

    width: 168
    height: 168
    webPicture: downloaded
    builtInPicture: builtIn
    frame: ring

    StyledPanel {
        anchorMin: "0.11,0.11"
        anchorMax: "0.89,0.89"
        margin: 0
        radius: Radius.Round
        style: Style.LabelBackground
        catchesPointers: false
        Panel { id: downloaded; active: false; stretch: true; radius: Radius.Round; catchesPointers: false }
        Panel {
            active: false
            stretch: true
            radius: Radius.Round
            catchesPointers: false
            components: RuntimeTextureBundleLoader { id: builtIn }
        }
    }
    Image {
        stretch: true
        catchesPointers: false
        components: [RuntimeTextureBundleLoader {}, PlayerLevelFrame { id: ring; levelText: level }]
        ExtendedText {
            id: level
            anchorMin: "0.32,0.015"
            anchorMax: "0.68,0.205"
            margin: 0
            style: TextStyle.Badge
            textSize: Style.Mini
            align: Label.Center
            wrap: false
            catchesPointers: false
        }
    }
}
