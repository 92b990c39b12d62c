import UI.Layouts
import Engine.Ui
import UI

// Floats over the lower right of a flyout's list, above the navigation bar.
//     sortingButton: buttons.sort; filteringButton: buttons.filter; FlyoutListButtons { id: buttons }
FlyoutFunctionalButtons {
    property alias sort: sort
    property alias filter: filter

    anchorMin: "1,0"
    anchorMax: "1,0"
    offsetMin: "-444,196"
    offsetMax: "-36,316"
    sortButton: sort
    filterButton: filter
    scrollUpButton: up
    components: HorizontalGroup { spacing: 24; align: Group.MiddleRight }

    RoundButton { id: up; active: false; glyph: "arrow-up" }
    ChoiceButton { id: sort; objectName: "sortingButton"; glyph: "sort" }
    ChoiceButton { id: filter; objectName: "filteringButton"; glyph: "filter-variant" }
}
