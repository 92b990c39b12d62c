import Engine.Ui
import UI

// A level of a skill with its effect.
StyledPanel {
    property alias level: level
    property alias impact: impact

    radius: Radius.Card
    components: [VerticalGroup { padding: 30; spacing: 6 }, LayoutElement { preferredWidth: 0; flexibleWidth: 1 }]

    TranslatableText { id: level; style: TextStyle.BodySoft; align: Label.Center; wrap: false }
    ExtendedText { id: impact; style: TextStyle.Figure; align: Label.Center; wrap: false }
}
