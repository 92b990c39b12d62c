import Engine.Ui
import UI

// A round button over the map, with a sign of the icon font.
//     RoundButton { glyph: "crosshairs-gps" }
Button {
    property alias glyph: sign.glyph
    property alias iconStyle: sign.style
    property alias style: face.style
    property alias face: face

    width: 120
    height: 120
    graphic: face
    disabledLook: ControlLook { opacity: 0.5 }
    lockedLook: ControlLook { show: [padlock] }
    components: [SelectableCompositeButton { highlightShape: Style.Circle; scale: 1.1 }, ButtonAudioListener {}]

    RaisedPanel {
        id: face
        stretch: true
        radius: Radius.Round
        depth: 8
        style: Style.BgLayer01
        components: RuntimeTextureBundleLoader {}
    }
    StyledIcon {
        id: sign
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "28,32"
        offsetMax: "-28,-24"
        style: Style.HyperlinkButtonPressedHighlight
        catchesPointers: false
    }
    StyledPanel {
        id: padlock
        anchorMin: "1,1"
        anchorMax: "1,1"
        offsetMin: "-44,-44"
        offsetMax: "8,8"
        radius: Radius.Round
        style: Style.CloseButtonPressedHighlight
        borderWidth: 5
        borderStyle: Style.BgLayer01
        catchesPointers: false
        StyledIcon { stretch: true; margin: 12; glyph: "lock"; style: Style.BgLayer01; catchesPointers: false }
    }
}
