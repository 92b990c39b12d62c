import UI.Layouts
import Engine.Ui
import UI

// One of the LocationDialogs: a card in the middle of its host, between the map's buttons.
GPSDialog {
    property alias glyph: sign.glyph
    property alias titleKey: title.key
    property alias buttonKey: action.key
    property alias buttonName: action.objectName

    active: false
    stretch: true
    messageText: message
    button: action

    StyledPanel {
        anchorMin: "0.5,0.5"
        anchorMax: "0.5,0.5"
        sizeDelta: "696x0"
        radius: Radius.Sheet
        style: Style.Card
        shadow: 72
        shadowDrop: 24
        components: VerticalGroup { padding: 48; spacing: 30; fitHeight: true }

        Node {
            height: 180
            StyledPanel {
                anchorMin: "0.5,0.5"
                anchorMax: "0.5,0.5"
                sizeDelta: "180x180"
                radius: Radius.Round
                style: Style.GoodTint
                StyledIcon { id: sign; stretch: true; margin: 40; style: Style.Action }
            }
        }
        TranslatableText { id: title; style: TextStyle.Heading; align: Label.Center }
        TranslatableText { id: message; style: TextStyle.BodySoft; align: Label.Center }
        BigButton { id: action; key: "enable_location_button" }
    }
}
