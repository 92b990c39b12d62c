import Engine.Ui
import UI

// What went wrong: a picture, a title and a sentence, for popups that stop the game.
VerticalGroup {
    property alias glyph: icon.glyph
    property alias tint: disc.style
    property alias titleKey: title.key
    property alias textKey: text.key
    spacing: 24

    Node {
        components: LayoutElement { preferredHeight: 204 }
        StyledPanel {
            id: disc
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "192x192"
            radius: Radius.Round
            StyledIcon { id: icon; margin: 42; style: Style.BgLayer01 }
        }
    }
    TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
    TranslatableText { id: text; style: TextStyle.BodySoft; align: Label.Center }
}
