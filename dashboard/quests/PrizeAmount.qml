import Engine.Ui
import UI

// The coins or the cash of the beginner quest's prize.
StyledPanel {
    property alias amount: amount

    radius: Radius.Button
    components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }

    ExtendedText { id: amount; stretch: true; margin: 12; style: TextStyle.Heading; align: Label.Center; wrap: false }
}
