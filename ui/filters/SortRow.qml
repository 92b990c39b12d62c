import Engine.Ui
import UI

// One rule of a sort popup, with a toggle for either direction.
HorizontalGroup {
    property alias key: caption.key
    property alias glyph: sign.glyph
    property alias ascending: up
    property alias descending: down
    spacing: 18
    align: Group.MiddleLeft
    StyledIcon { id: sign; width: 60; height: 60; style: Style.CloseButtonPressedHighlight }
    TranslatableText {
        id: caption
        style: TextStyle.BodyBold
        components: LayoutElement { flexibleWidth: 1 }
    }
    IconToggle { id: up; glyph: "arrow-up" }
    IconToggle { id: down; glyph: "arrow-down" }
}
