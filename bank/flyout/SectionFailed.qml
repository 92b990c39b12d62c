import Bank.Layouts
import Engine.Ui
import UI

// Stands in place of a section's cards that could not be loaded. Code shows it.
LoadFailure {
    active: false
    retryButton: again
    components: HorizontalGroup { padding: 24; spacing: 24; align: Group.MiddleLeft }

    StyledPanel {
        stretch: true
        radius: Radius.Card
        style: Style.HeaderTint
        catchesPointers: false
        components: LayoutElement { ignoreLayout: true }
    }
    StyledIcon { glyph: "cloud-outline-off"; style: Style.HeaderLight; components: LayoutElement { minWidth: 96; minHeight: 96 } }
    TranslatableText { key: "list_failed_title"; style: TextStyle.Body; components: LayoutElement { flexibleWidth: 1 } }
    Node {
        width: 324
        height: 108
        RowButton { id: again; key: "list_failed_retry"; style: Style.HeaderLight }
    }
}
