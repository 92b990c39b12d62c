import Rewards.Layouts
import Engine.Ui
import UI

// A row of a popup's frame in which one card stands in the light.
StyledPanel {
    default property alias body: spot.data

    radius: Radius.Card
    style: Style.DarkBox
    components: LayoutElement { preferredHeight: 660 }

    Node {
        stretch: true
        components: Mask {}

        Flare { sizeDelta: "960x960" }
    }
    Node { id: spot; anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "390x520" }
}
