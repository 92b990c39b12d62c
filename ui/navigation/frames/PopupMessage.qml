import Engine.Ui
import UI

// The head of a popup that only tells or asks something: a sign, a title and a sentence.
//     PopupMessage { glyph: "logout"; titleKey: "sign_out_title"; textKey: "sign_out_text" }
VerticalGroup {
    property alias glyph: icon.glyph
    property alias tint: disc.style
    property alias titleKey: title.key
    property alias textKey: text.key
    property alias title: title
    property alias text: text
    spacing: 24

    Node {
        components: LayoutElement { preferredHeight: 204 }
        StyledPanel {
            id: disc
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "192x192"
            radius: Radius.Round
            style: Style.HeaderLight
            StyledIcon { id: icon; margin: 42; style: Style.BgLayer01 }
        }
    }
    TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
    TranslatableText { id: text; style: TextStyle.BodySoft; align: Label.Center }
}
