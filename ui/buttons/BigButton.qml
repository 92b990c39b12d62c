import Engine.Ui
import UI

// The button for the main action, as wide as its place makes it. An empty text shows a loader.
//     BigButton { key: "buy_shares_label" }
// For an action that costs too much: button.locked, or Core::ButtonExtensions.
Button {
    property alias key: caption.key
    property alias text: caption.text
    property alias caption: caption
    property alias style: face.style
    property alias face: face

    height: 132
    graphic: face
    disabledLook: ControlLook { show: [dull] }
    lockedLook: ControlLook { show: [dull, padlock] }
    components: [
        SelectableCompositeButton { scale: 1.03 },
        ButtonAudioListener {},
        LayoutElement { preferredHeight: 132 }
    ]

    RaisedPanel {
        id: face
        stretch: true
        style: Style.BgBarPositive
        components: RuntimeTextureBundleLoader {}
    }
    RaisedPanel {
        id: dull
        stretch: true
        shadow: 0
        style: Style.BgBarInactive
        catchesPointers: false
    }
    TranslatableText {
        id: caption
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,12"
        offsetMax: "-36,0"
        style: TextStyle.Button
        align: Label.Center
        wrap: false
        catchesPointers: false
        components: TextLoadingIndicator {}
    }
    StyledPanel {
        id: padlock
        anchorMin: "1,1"
        anchorMax: "1,1"
        offsetMin: "-52,-44"
        offsetMax: "12,20"
        radius: Radius.Round
        style: Style.CloseButtonPressedHighlight
        borderWidth: 6
        borderStyle: Style.BgLayer01
        catchesPointers: false
        StyledIcon { stretch: true; margin: 15; glyph: "lock"; style: Style.BgLayer01; catchesPointers: false }
    }
}
