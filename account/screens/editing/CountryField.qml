import Account
import Engine.Ui
import UI

CountryInputField {
    property alias keepsAbove: countries.keepsAbove

    height: 120
    countriesDropdown: countries

    Dropdown {
        id: countries
        stretch: true
        label: chosen
        placeholder: hint
        arrow: arrow
        list: list
        scroll: scroll
        row: DropdownRow {
            anchorMin: "0,1"
            anchorMax: "1,1"
            height: 108
            label: caption
            mark: tick

            StyledPanel { stretch: true; style: Style.Card }
            StyledPanel { id: tick; stretch: true; radius: Radius.Chip; style: Style.GoodTint }
            ExtendedText { id: caption; stretch: true; margin: 24; style: TextStyle.Body; wrap: false }
        }

        StyledPanel { stretch: true; radius: Radius.Button; style: Style.Page }
        TranslatableText { id: hint; stretch: true; margin: 30; key: "profile_country_hint"; style: TextStyle.BodySoft; wrap: false }
        ExtendedText {
            id: chosen
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "30,0"
            offsetMax: "-96,0"
            style: TextStyle.BodyBold
            wrap: false
        }
        StyledIcon {
            id: arrow
            anchorMin: "1,0.5"
            anchorMax: "1,0.5"
            offsetMin: "-90,-30"
            offsetMax: "-30,30"
            glyph: "menu-down"
            style: Style.SoftInk
        }
        Canvas {
            id: list
            order: 30000
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "0,-400"

            StyledPanel { stretch: true; radius: Radius.Button; style: Style.Card; shadow: 36; shadowDrop: 12; borderWidth: 4; borderStyle: Style.Line }
            ScrollView {
                id: scroll
                objectName: "countriesList"
                stretch: true
                margin: 12
                horizontal: false
                content: rows
                Node { id: rows; anchorMin: "0,1"; anchorMax: "1,1" }
            }
        }
    }
}
