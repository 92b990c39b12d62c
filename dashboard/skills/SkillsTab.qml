import Dashboard
import Dashboard.Layouts
import UI

SkillsContent {
    stretch: true
    scrollConflictManager: page.conflict
    parentContent: page.column
    loader: loading
    skillElement: SkillRow {}
    components: ListLoadingIndicator { id: loading }

    CardColumn { id: page; objectName: "skillsPage"; column.spacing: 18 }
}
