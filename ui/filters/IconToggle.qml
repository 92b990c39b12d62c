import Engine.Ui
import UI

// A small choice that a sign says all about.
//     IconToggle { glyph: "arrow-up" }
Toggle {
    property alias glyph: sign.glyph
    width: 120
    height: 96
    pressedScale: 0.95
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
        stretch: true
        margin: 22
        style: Style.HyperlinkButtonPressedHighlight
        catchesPointers: false
    }
}
