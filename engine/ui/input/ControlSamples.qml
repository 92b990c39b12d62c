import Engine.Ui

// Every control in each of its states, as part of the page of widgets.
VerticalGroup {
    spacing: 36

    ToggleGroup {
        id: sorting
        components: LayoutElement { ignoreLayout: true }
    }

    Panel {
        radius: 36
        shadow: 28
        shadowDrop: 10
        components: VerticalGroup { padding: 36; spacing: 30 }
        HorizontalGroup {
            spacing: 24
            expandWidth: true
            PlainButton { text: "Buy shares" }
            PlainButton { text: "Show on map"; color: "#2F6093"; edgeColor: "#1D3557" }
        }
        HorizontalGroup {
            spacing: 24
            expandWidth: true
            PlainButton { text: "Get coins"; color: "#F2B134"; edgeColor: "#C9851A"; textColor: "#14213D" }
            PlainButton { text: "Sell all"; color: "#D64550"; edgeColor: "#A32C37" }
        }
        HorizontalGroup {
            spacing: 24
            expandWidth: true
            PlainButton { text: "Sold out"; interactable: false }
            PlainButton { text: "From level 5"; locked: true }
        }
    }

    Panel {
        radius: 36
        shadow: 28
        shadowDrop: 10
        components: VerticalGroup { padding: 36; spacing: 24 }
        HorizontalGroup {
            spacing: 18
            expandWidth: true
            PlainChoice { text: "Price"; group: sorting; checked: true }
            PlainChoice { text: "Distance"; group: sorting }
            PlainChoice { text: "Name"; group: sorting }
            PlainChoice { text: "Rent"; group: sorting; interactable: false }
        }
        HorizontalGroup {
            spacing: 24
            align: Group.MiddleLeft
            Label { text: "Music"; components: LayoutElement { flexibleWidth: 1 } }
            PlainSwitch { checked: true }
            PlainSwitch {}
            PlainSwitch { checked: true; interactable: false }
        }
        HorizontalGroup {
            spacing: 24
            expandWidth: true
            PlainCheckBox { text: "Tell me of offers"; checked: true }
            PlainCheckBox { text: "Show sold venues" }
        }
        PlainSlider { maximum: 100; value: 35 }
        PlainSlider { maximum: 100; value: 80; interactable: false }
    }

    Panel {
        radius: 36
        shadow: 28
        shadowDrop: 10
        components: VerticalGroup { padding: 36; spacing: 24 }
        PlainTextField { hint: "Your name" }
        PlainTextField { objectName: "field"; text: "Ada 🎉" }
        PlainDropdown {
            objectName: "countries"
            hint: "Country"
            options: ["Austria", "Belgium", "Croatia", "Denmark", "Estonia", "Finland", "Greece", "Hungary"]
            value: 3
        }
    }
}
