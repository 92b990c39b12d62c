import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import Nearby
import UI

TrendsFlyout {
    infoTooltip: info
    closeBtn: close
    components: ContentFlyoutAudioListener {}

    Sheet {
        HorizontalGroup {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "36,-132"
            offsetMax: "-36,-12"
            spacing: 18
            align: Group.MiddleLeft
            RoundButton { id: info; width: 108; height: 108; glyph: "help" }
            TranslatableText {
                id: title
                key: "trends_current_label"
                style: TextStyle.Title
                align: Label.Center
                wrap: false
                components: LayoutElement { preferredWidth: 0; flexibleWidth: 1 }
            }
            RoundButton { id: close; width: 108; height: 108; glyph: "close" }
        }
        TrendTabsGroup {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-156"
            defaultTabToOpen: 1
            titleText: title
            screenBackgroundImage: ground
            tabHeadersContainer: bar
            tabContentViewport: strip
            tabsHeader: header
            scrollRectHelper: helper
            tabsContentHorizontalScroll: strip
            tabsContentContainer: pages
            tabContentPrefab: TabContent { anchorMin: "0,0"; anchorMax: "0,1" }
            tabsList: [
                TabEntry {
                    tabButton: TrendHeader { objectName: "previousTrend"; key: "trends_previous_label" }
                    content: TrendPage { contentType: TrendTabsGroup.Previous }
                },
                TabEntry {
                    tabButton: TrendHeader { objectName: "currentTrend"; key: "trends_current_label" }
                    content: TrendPage { contentType: TrendTabsGroup.Current }
                },
                TabEntry {
                    tabButton: TrendHeader { objectName: "nextTrend"; key: "trends_next_label" }
                    content: TrendPage { contentType: TrendTabsGroup.Next }
                }
            ]

            StyledPanel {
                id: ground
                anchorMin: "0,0"
                anchorMax: "1,1"
                offsetMin: "0,0"
                offsetMax: "0,-371"
                style: Style.LabelBackground
            }
            CustomScrollRect {
                id: strip
                anchorMin: "0,0"
                anchorMax: "1,1"
                offsetMax: "0,-384"
                vertical: false
                content: pages
                components: [DragHandler { id: relay }, ScrollRectHelper { id: helper; dragHandler: relay }]
                HorizontalGroup { id: pages; anchorMin: "0,0"; anchorMax: "0,1"; pivot: "0,1"; fitWidth: true; expandHeight: true }
            }
            Node {
                id: bar
                anchorMin: "0,1"
                anchorMax: "1,1"
                offsetMin: "24,-372"
                offsetMax: "-24,0"
                components: [
                    HorizontalGroup { expandWidth: true; expandHeight: true },
                    ToggleGroup { id: choice },
                    TabHeader { id: header; group: choice; contentParent: bar }
                ]
            }
        }
    }
}
