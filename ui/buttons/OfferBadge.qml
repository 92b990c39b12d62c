import Engine.Ui
import UI

// The picture of an offer over its time left. `icon` loads a picture from the net; `image` takes a shipped one.
Button {
    property alias image: image
    property alias icon: picture
    property alias clock: clock
    property alias label: left

    width: 156
    height: 168
    pressedScale: 0.94
    components: ButtonAudioListener {}

    StyledPanel {
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        pivot: "0.5,1"
        sizeDelta: "138x138"
        anchoredPosition: "0,0"
        radius: Radius.Round
        style: Style.PremiumBackground
        borderWidth: 6
        borderStyle: Style.Card
        shadow: 24
        shadowDrop: 8
        Image { id: image; stretch: true; margin: 12; keepAspect: true; components: RemotePicture { id: picture } }
    }
    StyledPanel {
        id: clock
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "-6,0"
        offsetMax: "6,46"
        radius: Radius.Round
        style: Style.Promotion
        borderWidth: 4
        borderStyle: Style.Card
        ExtendedText {
            id: left
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "10,0"
            offsetMax: "-10,0"
            style: TextStyle.ButtonAsWritten
            textSize: Style.Mini
            align: Label.Center
            wrap: false
        }
    }
}
