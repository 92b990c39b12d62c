import Engine.Ui
import UI

StyledPanel {
    property alias title: heading.text

    radius: Radius.Card
    style: Style.BgLayer01
    components: VerticalGroup { padding: 36; spacing: 24 }
    ExtendedText { id: heading; style: TextStyle.Heading }
}
