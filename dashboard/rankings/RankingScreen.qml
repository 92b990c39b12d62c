import Dashboard.Layouts
import Market.Layouts
import UI.Layouts
import Dashboard
import Engine.Ui
import UI

RankingScreenCanvas {
    tabsGroup: tabs
    guestBlockedContent: guest
    timer: recount
    timerText: timeLeft
    loader: loading
    backButton: back

    StyledPanel {
        stretch: true
        style: Style.Page

        TitleBand {
            titleKey: "ranking_title"
            VerticalGroup {
                id: recount
                active: false
                anchorMin: "0.66,1"
                anchorMax: "1,1"
                offsetMin: "0,-180"
                offsetMax: "-48,-60"
                align: Group.MiddleRight
                TranslatableText { key: "ranking_recount_label"; style: TextStyle.SmallOnDark; align: Label.Right; wrap: false }
                ExtendedText { id: timeLeft; style: TextStyle.HeadingOnDark; align: Label.Right; tabularDigits: true; wrap: false }
            }
        }
        Node { id: loading; stretch: true; components: ListLoadingIndicator {} }
        BackButton { id: back }
        RankingTabsGroup {
            id: tabs
            active: false
            stretch: true
            tabsHeader: bar.header
            scrollRectHelper: helper
            tabsContentHorizontalScroll: strip
            tabsContentContainer: pages
            tabContentPrefab: RankingTabContent { anchorMin: "0,0"; anchorMax: "0,1" }
            scrollUpButton: up
            closeButton: leave
            tabsList: [
                TabEntry {
                    tabButton: IconTabButton { objectName: "worldTab"; glyph: "earth" }
                    content: RankingBoard { ratingType: RankingScreenTab.All }
                },
                TabEntry {
                    tabButton: IconTabButton { objectName: "cityTab"; glyph: "city" }
                    content: RankingBoard { ratingType: RankingScreenTab.Cities }
                },
                TabEntry {
                    tabButton: IconTabButton { objectName: "countryTab"; glyph: "flag" }
                    content: RankingBoard { ratingType: RankingScreenTab.Countries }
                }
            ]

            CustomScrollRect {
                id: strip
                anchorMin: "0,0"
                anchorMax: "1,1"
                offsetMax: "0,-336"
                vertical: false
                content: pages
                components: [DragHandler { id: relay }, ScrollRectHelper { id: helper; dragHandler: relay }]
                HorizontalGroup { id: pages; anchorMin: "0,0"; anchorMax: "0,1"; pivot: "0,1"; fitWidth: true; expandHeight: true }
            }
            TabBar { id: bar }
            BackButton { id: leave }
            // Between the board's title and what its figures are.
            ScrollUpButton { id: up; anchorMin: "0.5,1"; anchorMax: "0.5,1"; width: 96; height: 96; anchoredPosition: "0,-387" }
        }
        GuestBlockedContent {
            id: guest
            active: false
            stretch: true
            registerButton: signUp
            closeButton: close

            StyledPanel {
                anchorMin: "0.5,0.5"
                anchorMax: "0.5,0.5"
                sizeDelta: "936x900"
                radius: Radius.Sheet
                style: Style.Card
                components: VerticalGroup { padding: 60; paddingTop: 84; spacing: 36; fitHeight: true; align: Group.UpperCenter }

                StyledPanel {
                    width: 336
                    height: 336
                    radius: Radius.Round
                    style: Style.CoinsTint
                    StyledIcon { stretch: true; margin: 66; glyph: "trophy"; style: Style.Coins }
                }
                TranslatableText { key: "registration_leaderboard_reminder_title"; style: TextStyle.Title; align: Label.Center }
                TranslatableText { key: "registration_leaderboard_reminder"; style: TextStyle.BodySoft; align: Label.Center }
                BigButton { id: signUp; width: 816; key: "action_register" }
            }
            BackButton { id: close }
        }
    }
}
