import UI.Layouts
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
        BigButton {
            id: confirm
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "60,60"
            offsetMax: "-60,192"
            key: "action_ok"
        }
    }
}
