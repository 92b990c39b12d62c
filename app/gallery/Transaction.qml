import UI.Layouts
import Engine.Ui
import Gallery
import UI

TransactionPage {
    property alias picture: sign.picture

    stretch: true
    doneButton: done
    components: VerticalGroup { padding: 60; paddingTop: 24; spacing: 36 }
    Image { id: sign; keepAspect: true; components: LayoutElement { preferredHeight: 180 } }
    ExtendedText { text: "A page of the transaction sheet"; style: TextStyle.Heading; align: Label.Center }
    BigButton { id: done; key: "action_ok" }
}
