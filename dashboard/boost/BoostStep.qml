import Engine.Ui
import UI

// The label of one duration, with the ground that marks it as chosen.
Node {
    property alias mark: mark
    property alias label: label

    height: 84
    components: LayoutElement { flexibleWidth: 1 }

    StyledPanel { id: mark; stretch: true; radius: Radius.Chip; style: Style.GoodTint }
    TranslatableText { id: label; stretch: true; style: TextStyle.BodyBold; align: Label.Center; wrap: false }
}
