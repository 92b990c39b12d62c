import UI.Layouts
import Engine.Ui
import UI

// A round button over the map, with a word under it.
RoundButton {
    property alias key: caption.key

    StyledPanel {
        anchorMin: "0.5,0"
        anchorMax: "0.5,0"
        sizeDelta: "138x38"
        anchoredPosition: "0,-4"
        radius: Radius.Round
        style: Style.Header
        TranslatableText {
            id: caption
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "8,0"
            offsetMax: "-8,0"
            style: TextStyle.ButtonAsWritten
            textSize: Style.Mini
            align: Label.Center
            wrap: false
        }
    }
}
