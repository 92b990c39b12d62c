import Engine.Ui
import UI

VerticalGroup {
    property alias key: label.key
    property alias value: value
    property alias groundStyle: ground.style

    spacing: 6
    components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

    TranslatableText { id: label; style: TextStyle.SmallSoft; align: Label.Center; wrap: false }
    StyledPanel {
        id: ground
        radius: Radius.Chip
        style: Style.CoinsTint
        components: LayoutElement { preferredHeight: 84 }

        ExtendedText { id: value; stretch: true; margin: 9; style: TextStyle.Heading; align: Label.Center; wrap: false }
    }
}
