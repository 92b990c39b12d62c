import Gallery.Layouts
import UI.Layouts
import Engine.Ui
import Gallery
import UI

VenuesSheet {
    sortingButton: sort
    filteringButton: filter
    count: heading
    list: pool
    row: VenueRow {}
    components: ContentFlyoutAudioListener {}

    Sheet {
        HorizontalGroup {
            anchorMin: "0,1"
            anchorMax: "1,1"
            offsetMin: "48,-144"
            offsetMax: "-36,-12"
            spacing: 24
            align: Group.MiddleLeft
            ExtendedText { id: heading; style: TextStyle.Title; components: LayoutElement { flexibleWidth: 1 } }
            ChoiceButton { id: sort; glyph: "sort" }
            ChoiceButton { id: filter; glyph: "filter-variant" }
        }
        SheetList {
            objectName: "venues"
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "0,0"
            offsetMax: "0,-156"
            content: rows
            components: CustomObjectPoolD { id: pool }
            Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1"; pivot: "0.5,1" }
        }
    }
}
