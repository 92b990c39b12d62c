import UI.Layouts
import Engine.Ui
import UI

FilterVenuesPopup {
    filtersSection: shown
    veenuesFiltersSection: kinds
    showLockedVenuesToggle: locked
    showSoldVenuesToggle: sold
    showNearbyVenuesToggle: nearby
    showPortfolioVenuesToggle: portfolio
    filterCategoryButtonsContainer: collections
    filterButton: FilterChip {
        id: chip
        iconStyle: Style.BgLayer01
        components: FilterButton { label: chip.caption; runtimeTextureLoader: chip.picture }
    }
    tierButtons: [tier1, tier2, tier3, tier4, tier5]
    clearFiltersButton: clear
    closeFiltersButton: frame.closeButton

    PopupFrame {
        id: frame
        TranslatableText { key: "filter_title"; style: TextStyle.Title; align: Label.Center }
        VerticalGroup {
            spacing: 18
            // High enough for the button, so that nothing moves under the finger when it comes and goes.
            Node {
                components: LayoutElement { preferredHeight: 96 }
                TranslatableText { stretch: true; key: "filter_collections"; style: TextStyle.BodySoft; verticalAlign: Label.Bottom }
                SecondaryButton { id: clear; anchorMin: "0.5,0"; anchorMax: "1,1"; offsetMin: "12,0"; key: "filter_clear" }
            }
            GridGroup {
                id: collections
                cellSize: "396x96"
                spacing: "24x18"
                constraint: GridGroup.FixedColumnCount
                constraintCount: 2
            }
        }
        VerticalGroup {
            spacing: 18
            TranslatableText { key: "filter_tiers"; style: TextStyle.BodySoft }
            GridGroup {
                cellSize: "144x96"
                spacing: "24x0"
                constraint: GridGroup.FixedRowCount
                constraintCount: 1
                IconToggle { id: tier1; glyph: "numeric-1-box" }
                IconToggle { id: tier2; glyph: "numeric-2-box" }
                IconToggle { id: tier3; glyph: "numeric-3-box" }
                IconToggle { id: tier4; glyph: "numeric-4-box" }
                IconToggle { id: tier5; objectName: "tier5"; glyph: "numeric-5-box" }
            }
        }
        VerticalGroup {
            id: shown
            spacing: 18
            TranslatableText { key: "filter_shown"; style: TextStyle.BodySoft }
            HorizontalGroup {
                spacing: 24
                FilterChip { id: sold; key: "filter_sold"; glyph: "chart-pie" }
                FilterChip { id: locked; key: "filter_locked"; glyph: "lock" }
            }
            HorizontalGroup {
                id: kinds
                spacing: 24
                FilterChip { id: nearby; key: "filter_nearby"; glyph: "map-marker-radius" }
                FilterChip { id: portfolio; key: "filter_portfolio"; glyph: "briefcase" }
            }
        }
    }
}
