import Engine.Ui
import Map
import UI

// A disc with a tip that turns around it. Its children are its face.
MarkerPositionIndicator {
    property alias style: disc.style
    property alias tipStyle: tip.style
    default property alias face: disc.data

    active: false
    sizeDelta: "132x132"
    pressedScale: 0.92
    directionIndicatorImage: arrow
    components: ButtonAudioListener {}

    Node {
        id: arrow
        stretch: true
        StyledPanel {
            id: tip
            anchorMin: "0.5,0.5"
            anchorMax: "0.5,0.5"
            sizeDelta: "54x54"
            anchoredPosition: "33,0"
            rotation: 45
            catchesPointers: false
        }
    }
    StyledPanel { id: disc; stretch: true; margin: 18; radius: Radius.Round; shadow: 18; shadowDrop: 5 }
}
