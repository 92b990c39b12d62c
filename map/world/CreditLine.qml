import Engine.Ui
import Map
import UI

// On a ground of its own: markers and street names run beneath it.
TileCredit {
    line: credit
    anchorMin: "0.5,0"
    anchorMax: "0.5,0"
    sizeDelta: "700x40"
    radius: Radius.Round
    style: Style.BgLayer01
    alpha: 0.85
    catchesPointers: false
    components: HorizontalGroup { paddingLeft: 18; paddingRight: 18; fitWidth: true; align: Group.MiddleCenter }
    ExtendedText { id: credit; textSize: Style.Mini; textColor: Style.Neutral; wrap: false; catchesPointers: false }
}
