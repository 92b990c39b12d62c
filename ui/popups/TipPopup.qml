import Engine.Ui
import UI

TipPopup {
    text: words
    panel: bubble
    background: anywhere
    safeArea: room

    Node { id: room; stretch: true }
    Button { id: anywhere; stretch: true }
    StyledPanel {
        id: bubble
        active: false
        radius: Radius.Card
        style: Style.Ink
        borderWidth: 4
        borderStyle: Style.Card
        shadow: 36
        shadowDrop: 12
        catchesPointers: false
        TranslatableText {
            id: words
            stretch: true
            margin: 24
            style: TextStyle.BodyOnDark
            align: Label.Center
            catchesPointers: false
        }
    }
}
