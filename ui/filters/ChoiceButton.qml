import UI.Layouts
import Engine.Ui
import UI

// Opens how a list is sorted or filtered. It shines and wears a dot while that changes the list.
RoundButton {
    style: Style.HyperlinkButtonPressedHighlight
    iconStyle: Style.BgLayer01
    components: [IdleShimmerCompositeButton { autoPlay: false; shineImage: shine }, ChoiceMark { dot: mark }]

    Panel {
        stretch: true
        radius: Radius.Round
        alpha: 0
        catchesPointers: false
        components: Mask { shape: Mask.Shaped }
        Shine { id: shine }
    }
    StyledPanel {
        id: mark
        active: false
        anchorMin: "1,1"
        anchorMax: "1,1"
        sizeDelta: "42x42"
        anchoredPosition: "-15,-15"
        radius: Radius.Round
        style: Style.Promotion
        borderWidth: 5
        borderStyle: Style.Card
        catchesPointers: false
    }
}
