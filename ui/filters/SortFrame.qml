import UI.Layouts
import Engine.Ui
import UI

// What the sort popups have in common. Rows written in it stand below the rules that every list has.
PopupFrame {
    property alias group: rules
    property alias clearButton: clear
    property alias nameUp: names.ascending
    property alias nameDown: names.descending
    property alias sharesUp: shares.ascending
    property alias sharesDown: shares.descending
    property alias valueUp: values.ascending
    property alias valueDown: values.descending
    default property alias rows: more.data

    TranslatableText { key: "sort_title"; style: TextStyle.Title; align: Label.Center }
    VerticalGroup {
        spacing: 18
        components: ToggleGroup { id: rules }
        SortRow { id: names; key: "sort_name"; glyph: "sort-alphabetical" }
        SortRow { id: shares; key: "sort_shares"; glyph: "chart-pie" }
        SortRow { id: values; key: "sort_value"; glyph: "cash" }
        VerticalGroup { id: more; spacing: 18 }
    }
    SecondaryButton { id: clear; key: "sort_clear" }
}
