import Engine.Ui
import UI

// The number of shares under an icon on the map.
Node {
    property alias some: available
    property alias none: soldOut
    property alias text: count

    anchorMin: "0.5,0"
    anchorMax: "0.5,0"
    pivot: "0.5,1"
    sizeDelta: "120x44"
    StyledPanel { id: available; stretch: true; radius: Radius.Round; style: Style.BgLayer01; shadow: 10; shadowDrop: 3 }
    StyledPanel {
        id: soldOut
        active: false
        stretch: true
        radius: Radius.Round
        style: Style.BgLayer01
        borderWidth: 4
        borderStyle: Style.BgBarNegative
    }
    ExtendedWorldText {
        id: count
        stretch: true
        style: TextStyle.Number
        textSize: Style.Small
        align: Label.Center
        wrap: false
    }
}
