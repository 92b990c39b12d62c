import Dashboard.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

QuestsTabsScreen {
    tabsGroup: tabs
    backButton: back

    StyledPanel {
        stretch: true
        style: Style.Page

        TitleBand { titleKey: "challenges_title" }
        QuestsTabsGroup {
            id: tabs
            stretch: true
            tabsHeader: bar.header
            scrollRectHelper: helper
            tabsContentHorizontalScroll: strip
            tabsContentContainer: pages
            tabContentPrefab: QuestsTabContent { anchorMin: "0.5,0"; anchorMax: "0.5,1" }
            loader: loading
            loadFailed: failed
            tabsList: [
                TabEntry { tabButton: IconTabButton { objectName: "dailyTab"; glyph: "calendar-today" } content: ChallengePage {} },
                TabEntry { tabButton: IconTabButton { objectName: "weeklyTab"; glyph: "view-week" } content: ChallengePage {} },
                TabEntry { tabButton: IconTabButton { objectName: "monthlyTab"; glyph: "calendar-multiple" } content: ChallengePage {} }
            ]

            CustomScrollRect {
                id: strip
                stretch: true
                horizontal: false
                vertical: false
                content: pages
                components: [DragHandler { id: relay }, ScrollRectHelper { id: helper; dragHandler: relay }]
                Node { id: pages; stretch: true }
            }
            TabBar { id: bar }
            Node {
                id: loading
                stretch: true
                Node { stretch: true; components: ListLoadingIndicator {} }
                LoadFailed { id: failed; offsetMax: "0,-348"; backdrop.active: true }
                BackButton { id: back }
            }
        }
    }
}
