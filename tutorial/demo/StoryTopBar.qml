import Tutorial.Layouts
import UI.Layouts
import Engine.Ui
import Tutorial
import UI

TutorialTopBar {
    property alias cashSign: sign

    anchorMin: "0,1"
    anchorMax: "1,1"
    offsetMin: "36,-132"
    offsetMax: "-360,-36"
    johnCashBalance: cash
    johnLevel: level
    components: HorizontalGroup { spacing: 18; align: Group.MiddleLeft }

    StyledPanel {
        radius: Radius.Round
        style: Style.Card
        shadow: 20
        shadowDrop: 6
        components: HorizontalGroup { padding: 6; paddingRight: 30; spacing: 15; align: Group.MiddleLeft }
        StoryHero { components: LayoutElement { preferredWidth: 84; preferredHeight: 84 } }
        ExtendedText { id: level; style: TextStyle.Heading; wrap: false }
    }
    StyledPanel {
        radius: Radius.Round
        style: Style.Card
        shadow: 20
        shadowDrop: 6
        components: [HorizontalGroup { padding: 6; paddingLeft: 18; spacing: 15; align: Group.MiddleLeft }, LayoutElement { preferredWidth: 336 }]
        Image { id: sign; keepAspect: true; picture: "ic_text_currencies/cash"; components: LayoutElement { preferredWidth: 84; preferredHeight: 84 } }
        ExtendedText { id: cash; style: TextStyle.Heading; wrap: false }
    }
}
