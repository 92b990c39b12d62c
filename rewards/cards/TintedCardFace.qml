import Engine.Ui
import UI

// A card of 480 by 640 whose ground takes the colour of a collection.
StyledPanel {
    property alias ground: ground

    stretch: true
    radius: Radius.Sheet
    style: Style.BgLayer01
    catchesPointers: false

    StyledPanel { id: ground; stretch: true; margin: 20; radius: Radius.Sheet; style: Style.LabelBackground; catchesPointers: false }
    Panel { anchorMin: "0.5,0.5"; anchorMax: "0.5,0.5"; sizeDelta: "380x380"; anchoredPosition: "0,72"; radius: Radius.Round; alpha: 0.45; catchesPointers: false }
}
