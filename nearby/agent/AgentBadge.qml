import UI

// The agent's round sign. It may have any size, as wide as high.
StyledPanel {
    radius: Radius.Round
    style: Style.HyperlinkButtonPressedHighlight
    catchesPointers: false

    StyledIcon {
        anchorMin: "0.17,0.17"
        anchorMax: "0.83,0.83"
        margin: 0
        glyph: "account"
        style: Style.BgLayer01
        catchesPointers: false
    }
}
