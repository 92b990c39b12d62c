import UI.Layouts
import Engine.Ui
import UI

// The guide's portrait, and beside it what she says.
HorizontalGroup {
    property alias titleKey: title.key
    property alias textKey: words.key
    property alias words: words

    spacing: 30
    align: Group.MiddleLeft

    StyledPanel {
        radius: Radius.Card
        style: Style.GoodTint
        components: LayoutElement { minWidth: 192; preferredWidth: 192; minHeight: 192; preferredHeight: 192 }
        Image { stretch: true; keepAspect: true; picture: "assets_wlcbck/img_secretary" }
    }
    VerticalGroup {
        spacing: 9
        components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }
        TranslatableText { id: title; style: TextStyle.Heading; align: Label.Leading }
        TranslatableText { id: words; style: TextStyle.Body; align: Label.Leading }
    }
}
