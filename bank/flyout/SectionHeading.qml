import Engine.Ui
import UI

// The title of a section of the bank; what is written in it stands at its right end.
HorizontalGroup {
    property alias key: title.key

    height: 84
    paddingLeft: 12
    paddingRight: 12
    spacing: 18
    align: Group.MiddleLeft

    TranslatableText { id: title; style: TextStyle.Heading; wrap: false; components: LayoutElement { flexibleWidth: 1 } }
}
