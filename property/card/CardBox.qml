import Engine.Ui
import UI

// A lightly tinted box inside a section, as high as its rows.
StyledPanel {
    radius: Radius.Button
    style: Style.BgLayer03
    components: VerticalGroup { padding: 24; paddingLeft: 30; paddingRight: 30; spacing: 12 }
}
