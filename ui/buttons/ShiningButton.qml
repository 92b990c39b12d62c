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
        Shine { id: shine }
    }
}
