import Engine.Ui
import UI

// What ties a venue's icon to its place: a thin post with a dot on the ground.
Node {
    anchorMin: "0.5,0"
    anchorMax: "0.5,0"
    pivot: "0.5,0"
    sizeDelta: "8x60"
    StyledPanel { stretch: true; radius: Radius.Round; style: Style.Header }
    StyledPanel {
        anchorMin: "0.5,0"
        anchorMax: "0.5,0"
        sizeDelta: "26x26"
        radius: Radius.Round
        style: Style.Header
        borderWidth: 5
        borderStyle: Style.Card
        shadow: 10
        shadowDrop: 2
    }
}
