import UI.Layouts
import Engine.Ui
import Gallery
import UI

VenueRowView {
    anchorMin: "0,1"
    anchorMax: "1,1"
    pivot: "0.5,1"
    sizeDelta: "0x216"
    icon: hexagon
    title: name
    shares: owned
    value: worth

    StyledPanel {
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,9"
        offsetMax: "-36,-9"
        radius: Radius.Card
        style: Style.BgLayer01
        components: HorizontalGroup { paddingLeft: 30; paddingRight: 36; spacing: 36; align: Group.MiddleLeft }
        ListVenueIcon { id: hexagon }
        VerticalGroup {
            spacing: 6
            align: Group.MiddleLeft
            components: LayoutElement { flexibleWidth: 1 }
            ExtendedText { id: name; style: TextStyle.Heading; wrap: false }
            ExtendedText { id: owned; style: TextStyle.BodySoft; wrap: false }
        }
        ExtendedText { id: worth; style: TextStyle.Number; align: Label.Right; wrap: false }
    }
}
