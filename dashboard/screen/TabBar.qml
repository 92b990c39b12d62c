import Engine.Ui
import UI

// Holds the buttons of a tab group, across the lower edge of a TitleBand.
StyledPanel {
    id: bar
    property alias header: header

    anchorMin: "0,1"
    anchorMax: "1,1"
    offsetMin: "36,-324"
    offsetMax: "-36,-204"
    radius: Radius.Card
    style: Style.BgLayer01
    shadow: 24
    shadowDrop: 8
    components: [
        HorizontalGroup { padding: 12; spacing: 12; expandWidth: true; expandHeight: true },
        ToggleGroup { id: choice },
        TabHeader { id: header; group: choice; contentParent: bar }
    ]
}
