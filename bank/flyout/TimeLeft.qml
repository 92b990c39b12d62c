import Engine.Ui
import UI

// A clock and the time that an offer has left.
StyledPanel {
    property alias label: time

    radius: Radius.Round
    style: Style.PromotionTint
    width: 234
    height: 60
    catchesPointers: false

    StyledIcon { x: 15; y: 12; width: 36; height: 36; glyph: "clock"; style: Style.Promotion; catchesPointers: false }
    ExtendedText {
        id: time
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "54,0"
        offsetMax: "-12,0"
        style: TextStyle.Small
        align: Label.Center
        wrap: false
        catchesPointers: false
    }
}
