import Account.Layouts
import Dashboard.Layouts
import UI.Layouts
import Dashboard
import UI

AchievementsContent {
    stretch: true
    scrollConflictManager: page.conflict
    parentContent: page.column
    emptyNote: nothing
    loadFailed: failed
    loader: loading
    achievementElement: AchievementRow {}
    components: ListLoadingIndicator { id: loading }

    NothingHere { id: nothing; glyph: "trophy"; titleKey: "achievements_empty_title"; textKey: "achievements_empty_text" }
    CardColumn { id: page; objectName: "achievementsPage"; column.spacing: 18 }
    LoadFailed { id: failed }
}
