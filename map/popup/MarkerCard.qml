import UI.Layouts
import Engine.Ui
import UI

// What both contents of the marker popup show. Its children lie on the coloured head, under the name.
StyledPanel {
    property alias head: head
    property alias title: title
    property alias shares: count
    property alias sharesBg: pill
    property alias viewButton: view
    property alias lockedTipButton: lock
    property alias closeButton: close
    default property alias decoration: head.data

    stretch: true
    radius: Radius.Sheet
    style: Style.Card
    shadow: 60
    shadowDrop: 18

    StyledPanel {
        id: head
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-228"
        offsetMax: "0,0"
        radiusTopLeft: Radius.Sheet
        radiusTopRight: Radius.Sheet
        style: Style.HeaderLight
    }
    ExtendedText {
        id: title
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "240,-138"
        offsetMax: "-84,-24"
        style: TextStyle.HeadingOnDark
        textMaterial: Style.Dropshadow
        textSize: Style.Large
    }
    StyledPanel {
        id: pill
        anchorMin: "0,0"
        anchorMax: "0.5,0"
        offsetMin: "36,36"
        offsetMax: "-12,168"
        radius: Radius.Button
        style: Style.Page
        StyledPanel { stretch: true; margin: 5; radius: Radius.Button; style: Style.RaisedCard }
        TranslatableText {
            anchorMin: "0,0.54"
            anchorMax: "1,0.92"
            margin: 0
            key: "marker_free_shares"
            style: TextStyle.SmallSoft
            align: Label.Center
            wrap: false
        }
        ExtendedText {
            id: count
            anchorMin: "0,0.08"
            anchorMax: "1,0.58"
            margin: 0
            style: TextStyle.Heading
            align: Label.Center
            wrap: false
        }
    }
    Node {
        anchorMin: "0.5,0"
        anchorMax: "1,0"
        offsetMin: "12,36"
        offsetMax: "-36,168"
        BigButton { id: view; objectName: "viewButton"; stretch: true; key: "marker_view_button" }
    }
    // Over the button that it locks.
    Button {
        id: lock
        objectName: "lockedTipButton"
        anchorMin: "0.5,0"
        anchorMax: "1,0"
        offsetMin: "12,36"
        offsetMax: "-36,168"
        components: ButtonAudioListener {}
        StyledIcon {
            anchorMin: "0,0.5"
            anchorMax: "0,0.5"
            sizeDelta: "56x56"
            anchoredPosition: "60,6"
            glyph: "lock"
            style: Style.Card
        }
    }
    Button {
        id: close
        objectName: "closeButton"
        anchorMin: "1,1"
        anchorMax: "1,1"
        sizeDelta: "96x96"
        anchoredPosition: "-42,-12"
        pressedScale: 0.92
        components: ButtonAudioListener {}
        StyledPanel {
            stretch: true
            radius: Radius.Round
            style: Style.Header
            borderWidth: 8
            borderStyle: Style.Card
            StyledIcon { stretch: true; margin: 24; glyph: "close"; style: Style.Card }
        }
    }
}
