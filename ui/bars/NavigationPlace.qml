import Engine.Ui
import UI

// A place of the navigation bar. The chosen one rises out of the bar.
Button {
    property alias place: mark
    property alias iconOn: mark.iconOn
    property alias iconOff: mark.iconOff

    disabledLook: ControlLook { opacity: 0.4 }
    components: [
        NavigationBarButton { id: mark; icon: sign; iconTransform: frame; highlight: badge },
        ButtonAudioListener {},
        BumpIconAnimation { icon: frame; minScale: 0.9; maxScale: 1.08; duration: 0.1 }
    ]

    Node {
        id: frame
        anchorMin: "0.5,0"
        anchorMax: "0.5,0"
        pivot: "0.5,0"
        anchoredPosition: "0,18"
        sizeDelta: "185x125"

        RaisedPanel {
            id: badge
            stretch: true
            radius: Radius.Round
            style: Style.BgBarPositive
            depth: 0
            borderWidth: 11
            borderStyle: Style.BgLayer01
            active: false
        }
        StyledIcon {
            id: sign
            anchorMin: "0.2,0.22"
            anchorMax: "0.8,0.78"
            offsetMin: "0,0"
            offsetMax: "0,0"
            style: Style.BgLayer01
            catchesPointers: false
        }
    }
}
