import Engine.Ui
import UI

Toast {
    background: bubble
    text: message
    components: CanvasGroup { catchPointers: false }

    Panel {
        id: bubble
        anchorMin: "0.5,1"
        anchorMax: "0.5,1"
        pivot: "0.5,0"
        sizeDelta: "960x132"
        anchoredPosition: "0,200"
        radius: 44
        colorTop: "#27527F"
        colorBottom: "#1D3557"
        shadow: 40
        shadowDrop: 14
        shadowColor: "#6614213D"
        components: HorizontalGroup {
            fitHeight: true
            padding: 36
            paddingLeft: 42
            paddingRight: 48
            spacing: 30
            align: Group.MiddleLeft
        }
        Panel {
            width: 72
            height: 72
            radius: 36
            colorTop: "#FFD05E"
            colorBottom: "#F2B134"
            Icon { margin: 12; glyph: "bell"; color: "#1D3557" }
        }
        Label {
            id: message
            color: "white"
            fontSize: 36
            weight: 600
            components: LayoutElement { flexibleWidth: 1 }
        }
    }
}
