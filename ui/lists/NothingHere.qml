import Engine.Ui
import UI

// Stands in the middle of an empty list and says what to do next. Code shows it.
//     NothingHere { glyph: "gavel"; titleKey: "auctions_empty_title"; textKey: "auctions_empty_text" }
VerticalGroup {
    property alias glyph: sign.glyph
    property alias titleKey: title.key
    property alias textKey: advice.key

    active: false
    stretch: true
    padding: 96
    spacing: 18
    align: Group.MiddleCenter

    StyledPanel {
        width: 240
        height: 240
        radius: Radius.Round
        style: Style.LabelBackground
        catchesPointers: false
        StyledIcon { id: sign; stretch: true; margin: 54; style: Style.CloseButtonPressedHighlight; catchesPointers: false }
    }
    Node { height: 6 }
    TranslatableText { id: title; style: TextStyle.Heading; align: Label.Center; catchesPointers: false }
    TranslatableText { id: advice; style: TextStyle.BodySoft; align: Label.Center; catchesPointers: false }
}
