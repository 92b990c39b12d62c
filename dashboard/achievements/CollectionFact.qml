import Engine.Ui
import UI

// What a number of a collection means, and the number.
HorizontalGroup {
    property alias key: caption.key
    property alias value: value

    spacing: 24
    align: Group.MiddleLeft

    TranslatableText { id: caption; style: TextStyle.BodySoft; components: LayoutElement { flexibleWidth: 1 } }
    ExtendedText { id: value; style: TextStyle.Heading; wrap: false }
}
