import Engine.Ui
import UI

// The picture at the head of a popup, on a disc.
Node {
    property alias picture: image.picture
    property alias image: image
    property alias style: disc.style

    components: LayoutElement { preferredHeight: 240 }

    StyledPanel {
        id: disc
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "240x240"
        radius: Radius.Round
        style: Style.GoodTint

        Image { id: image; stretch: true; margin: 42; keepAspect: true }
    }
}
