import Market.Layouts
import UI.Layouts
import Engine.Ui
import Market
import UI

MessagesTabsGroup {
    stretch: true
    tabsHeader: header
    scrollRectHelper: helper
    tabsContentHorizontalScroll: strip
    tabsContentContainer: pages
    tabContentPrefab: MessagesTabContent { anchorMin: "0,0"; anchorMax: "0,1" }
    closeButton: close
    scrollUpButton: up
    tabsList: [
        TabEntry {
            tabButton: IconTabButton { objectName: "announcementsTab"; glyph: "bullhorn" }
            content: MessagesScreenTab {
                stretch: true
                list: news
                rowTemplate: AnnouncementRow {}
                scrollConflictManager: news.conflict
                MessagesList {
                    id: news
                    glyph: "bullhorn"
                    empty.glyph: "bullhorn"
                    titleKey: "messages_news_title"
                    aboutKey: "messages_news_about"
                    spanKey: "messages_news_span"
                    empty.titleKey: "messages_news_empty_title"
                    empty.textKey: "messages_news_empty_text"
                }
            }
        },
        TabEntry {
            tabButton: IconTabButton { objectName: "activitiesTab"; glyph: "history" }
            content: ActivityFeedTab {
                stretch: true
                list: feed
                rowTemplate: ActivityRow {}
                scrollConflictManager: feed.conflict
                MessagesList {
                    id: feed
                    glyph: "history"
                    empty.glyph: "history"
                    titleKey: "messages_feed_title"
                    aboutKey: "messages_feed_about"
                    spanKey: "messages_feed_span"
                    empty.titleKey: "messages_feed_empty_title"
                    empty.textKey: "messages_feed_empty_text"
                }
            }
        },
        TabEntry {
            tabButton: IconTabButton { objectName: "offersTab"; glyph: "email" }
            content: OffersTabContent {
                stretch: true
                list: offers
                rowTemplate: OfferRow {}
                scrollConflictManager: offers.conflict
                MessagesList {
                    id: offers
                    glyph: "email"
                    empty.glyph: "email"
                    titleKey: "messages_offers_title"
                    aboutKey: "messages_offers_about"
                    spanKey: "messages_offers_span"
                    empty.titleKey: "messages_offers_empty_title"
                    empty.textKey: "messages_offers_empty_text"
                }
            }
        }
    ]

    StyledPanel { stretch: true; style: Style.BgLayer03 }
    CustomScrollRect {
        id: strip
        stretch: true
        vertical: false
        content: pages
        components: [DragHandler { id: relay }, ScrollRectHelper { id: helper; dragHandler: relay }]
        HorizontalGroup { id: pages; anchorMin: "0,0"; anchorMax: "0,1"; pivot: "0,1"; fitWidth: true; expandHeight: true }
    }
    StyledPanel {
        anchorMin: "0,1"
        anchorMax: "1,1"
        pivot: "0.5,1"
        sizeDelta: "0x228"
        style: Style.Header
        radiusBottomLeft: Radius.Sheet
        radiusBottomRight: Radius.Sheet
        components: [
            HorizontalGroup { padding: 48; paddingTop: 60; spacing: 24 },
            TabHeader { id: header; group: choice; contentParent: bar }
        ]
        RoundButton { id: close; glyph: "arrow-left" }
        StyledPanel {
            id: bar
            height: 120
            radius: Radius.Card
            style: Style.BgLayer01
            components: [
                HorizontalGroup { padding: 12; spacing: 12; expandWidth: true; expandHeight: true },
                ToggleGroup { id: choice },
                LayoutElement { flexibleWidth: 1 }
            ]
        }
    }
    ScrollUpButton { id: up }
}
