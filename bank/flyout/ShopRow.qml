import Bank.Layouts
import Engine.Ui
import UI

// A wide card with a picture, a title and lines below it. What is written in it goes into the 324 units at its right.
Node {
    property alias card: card
    property alias picture: sign.picture
    property alias tint: disc.style
    property alias titleKey: title.key
    property alias line: line
    property alias note: note
    default property alias action: place.data

    stretch: true

    ShopCard { id: card }
    StyledPanel {
        id: disc
        anchorMin: "0,0.5"
        anchorMax: "0,0.5"
        offsetMin: "24,-72"
        offsetMax: "168,72"
        radius: Radius.Button
        style: Style.CoinsTint
        catchesPointers: false
        Image { id: sign; stretch: true; margin: 24; keepAspect: true; catchesPointers: false }
    }
    VerticalGroup {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "192,0"
        offsetMax: "-360,0"
        spacing: 3
        align: Group.MiddleLeft
        TranslatableText { id: title; style: TextStyle.BodyBold; wrap: false; catchesPointers: false }
        TranslatableText { id: line; style: TextStyle.Small; catchesPointers: false }
        TranslatableText { id: note; active: false; style: TextStyle.SmallSoft; wrap: false; catchesPointers: false }
    }
    Node { id: place; anchorMin: "1,0.5"; anchorMax: "1,0.5"; offsetMin: "-348,-54"; offsetMax: "-24,54" }
}
