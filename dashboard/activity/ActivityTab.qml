import Market.Layouts
import UI.Layouts
import Dashboard
import Market
import UI

DashboardActivities {
    stretch: true
    scrollConflictManager: conflict
    objectPool: feed.list
    emptyNote: nothing
    loader: loading
    rowHolder: ActivitiesListItemWithContent { anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1" }
    offerRow: OfferRow {}
    activityRow: ActivityRow {}
    failedRow: LoadFailed { stretch: false; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1"; sizeDelta: "0x1200" }
    components: ListLoadingIndicator { id: loading }

    NothingHere { id: nothing; glyph: "bell-sleep"; titleKey: "dashboard_activity_empty_title"; textKey: "dashboard_activity_empty_text" }
    RowList {
        id: feed
        objectName: "activitiesPage"
        anchorMin: "0,0"
        anchorMax: "1,1"
        offsetMin: "36,48"
        offsetMax: "-36,-12"
        components: ScrollConflictManager { id: conflict }
    }
}
