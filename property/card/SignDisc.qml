import Engine.Ui
import UI

// The sign at the left of a block's head.
StyledPanel {
    property alias glyph: sign.glyph
    property alias iconStyle: sign.style
    anchorMin: "0,0.5"
    anchorMax: "0,0.5"
    offsetMin: "24,-42"
    offsetMax: "108,42"
    radius: Radius.Round
    style: Style.BgLayer03
    catchesPointers: false
    StyledIcon { id: sign; stretch: true; margin: 18; style: Style.HyperlinkButtonPressedHighlight; catchesPointers: false }
}
