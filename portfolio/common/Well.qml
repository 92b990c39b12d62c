import Engine.Ui
import UI

// A tinted box on a white ground, for the figures that matter.
StyledPanel {
    radius: Radius.Card
    style: Style.Page
    components: VerticalGroup { padding: 30; spacing: 6 }
}
