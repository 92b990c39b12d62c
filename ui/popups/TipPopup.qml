import Engine.Ui
import UI

TipPopup {
    text: words
    panel: place
    background: anywhere
    safeArea: room

    Node { id: room; stretch: true }
    Button { id: anywhere; stretch: true }
    VerticalGroup {
        id: place
        active: false
        padding: 12

        StyledPanel {
            radius: Radius.Card
            style: Style.Ink
            borderWidth: 4
            borderStyle: Style.Card
            shadow: 36
            shadowDrop: 12
            catchesPointers: false
            components: VerticalGroup { padding: 12; paddingLeft: 24; paddingRight: 24 }
            TranslatableText { id: words; style: TextStyle.BodyOnDark; align: Label.Center; catchesPointers: false }
        }
    }
}
