import Engine.Ui
import UI

StyledPanel {
    property alias titleKey: title.key
    property alias textKey: text.key

    radius: Radius.Card
    style: Style.Card
    components: VerticalGroup { padding: 36; spacing: 12 }

    TranslatableText { id: title; style: TextStyle.Heading; align: Label.Leading }
    TranslatableText { id: text; style: TextStyle.BodySoft; align: Label.Leading }
}
