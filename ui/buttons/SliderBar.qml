import Engine.Ui
import UI

// A slider of whole numbers, as wide as its group lets it be.
Slider {
    height: 108
    wholeNumbers: true
    track: way
    fill: filled
    handle: grip
    disabledLook: ControlLook { opacity: 0.5 }
    components: LayoutElement { flexibleWidth: 1 }

    StyledPanel {
        anchorMin: "0,0.5"
        anchorMax: "1,0.5"
        offsetMin: "12,-12"
        offsetMax: "-12,12"
        radius: Radius.Round
        style: Style.LabelBackground
    }
    Node {
        id: way
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,0"
        offsetMax: "-36,0"
        StyledPanel {
            id: filled
            anchorMin: "0,0.5"
            anchorMax: "0,0.5"
            offsetMin: "-24,-12"
            offsetMax: "0,12"
            radius: Radius.Round
            style: Style.BgBarPositive
        }
        StyledPanel {
            id: grip
            anchorMin: "0,0.5"
            anchorMax: "0,0.5"
            offsetMin: "-36,-36"
            offsetMax: "36,36"
            radius: Radius.Round
            style: Style.BgLayer01
            borderWidth: 10
            borderStyle: Style.BgBarPositive
            shadow: 14
            shadowDrop: 6
        }
    }
}
