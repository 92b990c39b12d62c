import Engine.Ui
import UI

StyledPanel {
    radius: Radius.Card
    style: Style.Card
    components: VerticalGroup { padding: 36; paddingTop: 12; paddingBottom: 12 }
}
