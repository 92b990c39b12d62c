import Dashboard.Layouts
import UI.Layouts
import Dashboard
import UI

SkillsContent {
    stretch: true
    scrollConflictManager: page.conflict
    parentContent: page.column
    loader: loading
    loadFailed: failed
    skillElement: SkillRow {}
    components: ListLoadingIndicator { id: loading }

    CardColumn { id: page; objectName: "skillsPage"; column.spacing: 18 }
    LoadFailed { id: failed }
}
