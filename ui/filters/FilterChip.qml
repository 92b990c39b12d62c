import Engine.Ui
import UI

// A choice with a picture and a name, framed while it is chosen.
//     FilterChip { key: "filter_sold"; glyph: "lock" }
Toggle {
    property alias key: caption.key
    property alias glyph: sign.glyph
    property alias iconStyle: sign.style
    property alias caption: caption
    property alias picture: loader
    width: 396
    height: 96
    pressedScale: 0.97
    checkedMark: chosen
    StyledPanel { stretch: true; radius: Radius.Button; style: Style.BgLayer03 }
    StyledPanel {
        id: chosen
        stretch: true
        radius: Radius.Button
        style: Style.MainHighlight
        borderWidth: 6
        borderStyle: Style.BgBarPositive
        catchesPointers: false
    }
    StyledIcon {
        id: sign
        anchorMin: "0,0.5"
        anchorMax: "0,0.5"
        offsetMin: "24,-32"
        offsetMax: "88,32"
        style: Style.HyperlinkButtonPressedHighlight
        catchesPointers: false
        components: RuntimeTextureBundleLoader { id: loader }
    }
    TranslatableText {
        id: caption
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "108,0"
        offsetMax: "-18,0"
        style: TextStyle.BodyBold
        align: Label.Left
        wrap: false
        catchesPointers: false
    }
}
