import Nearby.Layouts
import UI.Layouts
import Engine.Ui
import Nearby
import UI

TrendListTab {
    stretch: true
    trendListItemPrefab: TrendRow {}
    venuesListContainer: venues
    objectPool: venues.list
    emptyListInfo: empty
    loadFailed: failed
    unlockSection: offer
    unlockButton: unlock
    unlockButtonText: unlock.caption

    RowList {
        id: venues
        objectName: "trendList"
        stretch: true
        components: [ScrollConflictManager {}, ListLoadingIndicator {}]
    }
    StyledPanel {
        id: empty
        active: false
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "36,-836"
        offsetMax: "-36,-36"
        radius: Radius.Card
        style: Style.BgLayer01
        catchesPointers: false
        NothingHere { active: true; glyph: "magnify"; titleKey: "trends_list_empty_title"; textKey: "trends_list_empty" }
    }
    LoadFailed {
        id: failed
        stretch: false
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "36,-836"
        offsetMax: "-36,-36"
        backdrop.active: true
        backdrop.radius: Radius.Card
        backdrop.style: Style.BgLayer01
    }
    Node {
        id: offer
        active: false
        anchorMin: "0,1"
        anchorMax: "1,1"
        offsetMin: "0,-720"
        offsetMax: "0,0"

        StyledPanel {
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "36,0"
            offsetMax: "-36,-36"
            radius: Radius.Card
            style: Style.BgLayer01
            components: VerticalGroup { padding: 54; spacing: 30; align: Group.MiddleCenter }

            StyledPanel {
                width: 204
                height: 204
                radius: Radius.Round
                style: Style.PremiumBackground
                StyledIcon { stretch: true; margin: 42; glyph: "eye"; style: Style.TrendHighlight }
            }
            TranslatableText { key: "trends_unlock_title"; style: TextStyle.Heading; align: Label.Center }
            TranslatableText { key: "trends_unlock_info"; style: TextStyle.BodySoft; align: Label.Center }
            BigButton { id: unlock; width: 480; key: "trends_unlock_button" }
        }
    }
}
