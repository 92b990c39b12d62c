import UI.Layouts
import Engine.Ui
import UI

// Opens how a list is sorted or filtered. It shines while that changes the list.
RoundButton {
    style: Style.HyperlinkButtonPressedHighlight
    iconStyle: Style.BgLayer01
    components: IdleShimmerCompositeButton { autoPlay: false; shineImage: shine }

    Node {
        stretch: true
        components: Mask {}
        Shine { id: shine }
    }
}
