import Engine.Ui
import UI

Toast {
    background: bubble
    text: message
    components: CanvasGroup { catchPointers: false }

    StyledPanel {
        id: bubble
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        pivot: "0.5,0"
        sizeDelta: "960x132"
        anchoredPosition: "0,200"
        radius: Radius.Card
        style: Style.Ink
        // The rim sets it off from dark headers.
        borderWidth: 6
        borderStyle: Style.Coins
        shadow: 48
        shadowDrop: 14
        components: HorizontalGroup {
            fitHeight: true
            padding: 36
            paddingLeft: 42
            paddingRight: 48
            spacing: 30
            align: Group.MiddleLeft
        }
        StyledPanel {
            width: 72
            height: 72
            radius: Radius.Card
            style: Style.Coins
            StyledIcon { stretch: true; margin: 12; glyph: "bell"; style: Style.DarkBox }
        }
        ExtendedText {
            id: message
            style: TextStyle.BodyOnDark
            textSize: Style.BiggerNormal
            align: Label.Leading
            components: LayoutElement { flexibleWidth: 1 }
        }
    }
}
