import Engine.Ui
import UI

// The heading over a reward on the backdrop.
StyledPanel {
    property alias text: text

    anchorMin: "0.5,0.5"
    anchorMax: "0.5,0.5"
    sizeDelta: "720x132"
    anchoredPosition: "0,720"
    radius: Radius.Round
    style: Style.PremiumBackground03
    borderWidth: 8
    borderStyle: Style.BgLayer01
    catchesPointers: false

    TranslatableText { id: text; stretch: true; margin: 24; style: TextStyle.Title; align: Label.Center; wrap: false; catchesPointers: false }
}
