import Engine.Ui
import UI

InfoPopup {
    confirmButton: confirm
    text: message
    panel: card

    Panel { stretch: true; color: "#A60B1630" }
    Panel {
        id: card
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "936x396"
        radius: 56
        shadow: 60
        shadowDrop: 24
        shadowColor: "#660B1630"
        Label {
            id: message
            anchorMin: "0,1"
            anchorMax: "1,1"
            pivot: "0.5,1"
            offsetMin: "60,-172"
            offsetMax: "-60,-72"
            align: Label.Center
            fontSize: 42
            weight: 600
            color: "#14213D"
        }
        PlainButton {
            id: confirm
            anchorMin: "0.5,0"
            anchorMax: "0.5,0"
            offsetMin: "-240,60"
            offsetMax: "240,192"
            text: "OK"
        }
    }
}
