import Engine.Ui
import Rewards
import UI

// Pages side by side with a row of dots over their lowest 72 units. It is inactive until code calls SetData.
//     LootboxPages { stretch: true; tabContentPrefab: MyPage {} }
PromoLootboxesTabsGroup {
    property alias dots: dots

    active: false
    components: [CustomScrollRect { id: strip; vertical: false; content: pages }, DragHandler {}, Mask {}]
    tabsHeader: header
    tabsContentHorizontalScroll: strip
    tabsContentContainer: pages
    tabButtonPrefab: Toggle {
        width: 48
        height: 48
        components: TabButton { background: chosen }

        StyledPanel { stretch: true; margin: 13; radius: Radius.Round; style: Style.BgBarInactive }
        StyledPanel { id: chosen; stretch: true; margin: 9; radius: Radius.Round; style: Style.BgBarPositive }
    }

    HorizontalGroup { id: pages; anchorMin: "0,0"; anchorMax: "0,1"; pivot: "0,1"; fitWidth: true; expandHeight: true }
    HorizontalGroup {
        id: dots
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "0,0"
        offsetMax: "0,72"
        spacing: 12
        align: Group.MiddleCenter
        components: [ToggleGroup { id: choice }, TabHeader { id: header; group: choice; contentParent: dots }]
    }
}
