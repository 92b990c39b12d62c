import Engine.Map
import Engine.Ui
import UI

// A letter of the compass on the horizon.
StyledPanel {
    property alias key: letter.key

    sizeDelta: "84x84"
    radius: Radius.Round
    style: Style.Header
    catchesPointers: false
    components: WorldPlace { unitsPerWorldUnit: 180 }
    TranslatableText { id: letter; stretch: true; style: TextStyle.HeadingOnDark; align: Label.Center; catchesPointers: false }
}
