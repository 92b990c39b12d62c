import Engine.Ui
import UI

// Fills its place with the card picture of a premium venue. Round corners: `picture.radius`, `placeholder.radius`.
DownloadableBackground {
    property alias picture: flat
    property alias placeholder: waiting

    placeholderBg: waiting
    premiumFlag: flag
    settableBackground: flat

    StyledPanel {
        id: waiting
        stretch: true
        style: Style.PremiumBackground03
        catchesPointers: false

        StyledIcon {
            anchorMin: "0.3,0.3"
            anchorMax: "0.7,0.7"
            margin: 0
            glyph: "city"
            style: Style.PremiumBackground
            catchesPointers: false
        }
    }
    Panel { id: flat; active: false; stretch: true; shape: Image.Covering; catchesPointers: false }
    AnimatedFlag { id: flag; active: false; stretch: true; shape: Image.Covering; catchesPointers: false }
}
