import Engine.Ui
import UI

// One amount of the top bar, with its sign and a plus.
//     TopBarValue { picture: "ic_text_currencies/cash" }
BarButton {
    property alias picture: sign.picture
    property alias interactable: whole.interactable

    anchorMin: "0,0.5"
    anchorMax: "0,0.5"
    pivot: "0,0.5"
    sizeDelta: "318x96"
    text: amount
    button: whole
    plusButton: plus

    Button {
        id: whole
        stretch: true
        components: [ResizableCompositeButton { scale: 1.04 }, RefillButtonAudioListener {}]

        StyledPanel {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,10"
            offsetMax: "0,-10"
            radius: Radius.Round
            style: Style.BgLayer01
            shadow: 20
            shadowDrop: 6
        }
        Image {
            id: sign
            anchorMin: "0,0.5"
            anchorMax: "0,0.5"
            pivot: "0,0.5"
            anchoredPosition: "-10,0"
            sizeDelta: "84x84"
            keepAspect: true
            catchesPointers: false
        }
        ExtendedText {
            id: amount
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "78,0"
            offsetMax: "-74,0"
            style: TextStyle.BodyBold
            textSize: Style.Big
            align: Label.Center
            tabularDigits: true
            wrap: false
            catchesPointers: false
        }
        Button {
            id: plus
            anchorMin: "1,0.5"
            anchorMax: "1,0.5"
            pivot: "1,0.5"
            sizeDelta: "76x96"
            interactable: whole.interactable
            disabledLook: ControlLook { opacity: 0.25 }
            components: [ResizableCompositeButton { scale: 1.15 }, RefillButtonAudioListener {}]
            StyledPanel {
                anchorMin: "0.5,0.5"
                anchorMax: "0.5,0.5"
                sizeDelta: "56x56"
                radius: Radius.Button
                style: Style.BgBarPositive
                StyledIcon { stretch: true; margin: 8; glyph: "plus"; style: Style.BgLayer01; catchesPointers: false }
            }
        }
    }
}
