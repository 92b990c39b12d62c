import Engine.Ui
import UI

// The white ground of a block of a venue card.
StyledPanel {
    stretch: true
    radius: Radius.Card
    style: Style.BgLayer01
    shadow: 18
    shadowDrop: 6
    components: LayoutElement { ignoreLayout: true }
}
