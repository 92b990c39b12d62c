import Engine.Ui
import UI

// A card at the foot of the screen, as high as what is written in it.
StyledPanel {
    anchorMin: "0.5,0"
    anchorMax: "0.5,0"
    pivot: "0.5,0"
    sizeDelta: "1008x300"
    anchoredPosition: "0,60"
    radius: Radius.Sheet
    style: Style.Card
    shadow: 48
    shadowDrop: 12
    components: VerticalGroup { padding: 42; spacing: 36; fitHeight: true }
}
