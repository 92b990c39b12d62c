import Engine.Ui
import Map
import Tutorial
import UI

OfflineTutorialScreenCanvas {
    // Keeps fingers off the map: the story needs its landmark in the middle.
    Panel { stretch: true; alpha: 0 }
    TileCredit {
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "36,6"
        offsetMax: "-36,42"
        textSize: Style.Mini
        textColor: Style.Neutral
        align: Label.Center
        wrap: false
    }
}
