import Engine.Ui
import UI

// Tabs of a screen, wired: a header with a button for each, and the strip of pages below it.
//     TabPages { tabsList: [TabEntry { tabButton: IconTabButton { glyph: "trophy" }; content: PlayersTab {} }, ...] }
TabsGroup {
    tabsHeader: header
    scrollRectHelper: helper
    tabsContentHorizontalScroll: strip
    tabsContentContainer: pages
    tabContentPrefab: TabContent { anchorMin: "0,0"; anchorMax: "0,1" }
    stretch: true

    CustomScrollRect {
        id: strip
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMax: "0,-156"
        vertical: false
        content: pages
        components: [DragHandler { id: relay }, ScrollRectHelper { id: helper; dragHandler: relay }]
        HorizontalGroup {
            id: pages
            anchorMin: "0,0"
            anchorMax: "0,1"
            pivot: "0,1"
            fitWidth: true
            expandHeight: true
        }
    }
    StyledPanel {
        id: bar
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "36,-132"
        offsetMax: "-36,-12"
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
}
