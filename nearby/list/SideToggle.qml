import Engine.Ui
import Nearby
import UI

// One side of the switch between player and agent.
Toggle {
    property alias glyph: sign.glyph
    property alias key: words.key

    graphic: ground
    checkedMark: ring
    pressedScale: 0.97
    components: [ToggleHighlight {}, LayoutElement { flexibleWidth: 1; preferredHeight: 96 }]

    StyledPanel { id: ground; stretch: true; radius: Radius.Button; style: Style.BgLayer01 }
    StyledPanel {
        id: ring
        stretch: true
        radius: Radius.Button
        hollow: true
        borderWidth: 6
        borderStyle: Style.BgBarPositive
        catchesPointers: false
    }
    HorizontalGroup {
        stretch: true
        spacing: 12
        align: Group.MiddleCenter
        StyledIcon { id: sign; width: 54; height: 54; style: Style.HyperlinkButtonPressedHighlight; catchesPointers: false }
        TranslatableText { id: words; style: TextStyle.BodyBold; wrap: false; catchesPointers: false }
    }
}
