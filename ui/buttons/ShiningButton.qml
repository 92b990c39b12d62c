import Engine.Ui
import UI

// A main button over which a shine passes now and then. `shimmer.autoPlay: false` waits for shimmer.Play().
BigButton {
    property alias shimmer: shimmer
    components: IdleShimmerCompositeButton { id: shimmer; shineImage: shine }

    Node {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "10,14"
        offsetMax: "-10,-2"
        components: Mask {}
        Node {
            id: shine
            anchorMin: "-0.5,0"
            anchorMax: "-0.5,1"
            offsetMin: "-60,-40"
            offsetMax: "60,40"
            rotation: 18
            active: false
            Panel { anchorMin: "0,0"; anchorMax: "0.6,1"; margin: 0; alpha: 0.35; catchesPointers: false }
            Panel { anchorMin: "0.72,0"; anchorMax: "0.9,1"; margin: 0; alpha: 0.25; catchesPointers: false }
        }
    }
}
