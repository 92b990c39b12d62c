import Engine.Ui
import UI

InfoPopup {
    confirmButton: confirm
    text: message
    panel: card

    StyledPanel { stretch: true; style: Style.PopupDarkBackground }
    StyledPanel {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "936x396"
        radius: Radius.Sheet
        style: Style.BgLayer01
        shadow: 72
        shadowDrop: 24
        ExtendedText {
            id: message
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            offsetMin: "60,-172"
            offsetMax: "-60,-72"
            align: Label.Center
            style: TextStyle.BodyBold
            textSize: Style.Big
        }
        Button {
            id: confirm
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            offsetMin: "-240,60"
            offsetMax: "240,192"
            pressedScale: 0.96
            StyledPanel { stretch: true; radius: Radius.Round; style: Style.BgBarPositive; shadow: 18; shadowDrop: 8 }
            TranslatableText {
                stretch: true
                key: "action_ok"
                style: TextStyle.Button
                align: Label.Center
                catchesPointers: false
            }
        }
    }
}
