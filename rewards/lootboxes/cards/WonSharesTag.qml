import Engine.Ui
import UI

StyledPanel {
    property alias text: text

    anchorMin: "0.5,1"
    anchorMax: "0.5,1"
    sizeDelta: "264x88"
    anchoredPosition: "0,-84"
    radius: Radius.Round
    style: Style.DarkBox

    ExtendedText { id: text; stretch: true; style: TextStyle.HeadingOnDark; textSize: Style.Large; align: Label.Center; wrap: false }
}
