import Engine.Ui
import UI

StyledPanel {
    property alias cardPicture: card.picture
    property alias text: text

    height: 132
    radius: Radius.Button
    style: Style.BgLayer03
    components: HorizontalGroup { paddingLeft: 24; paddingRight: 24; spacing: 30; align: Group.MiddleLeft }

    Image { id: card; width: 78; height: 104; keepAspect: true }
    TranslatableText { id: text; style: TextStyle.BodyBold; textSize: Style.BiggerNormal; components: LayoutElement { flexibleWidth: 1 } }
}
