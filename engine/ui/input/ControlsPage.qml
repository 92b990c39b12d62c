import Engine.Object
import Engine.Ui

// Every control in each of its states.
Canvas {
    Panel { stretch: true; color: "#EEF3FA" }
    ToggleGroup { id: sorting }

    VerticalGroup {
        stretch: true
        margin: 48
        spacing: 36
        controlWidth: false
        controlHeight: false

        Label { text: "Controls"; fontSize: 56; weight: 800; color: "#14213D"; width: 900; height: 72 }
        HorizontalGroup {
            width: 984
            height: 132
            spacing: 24
            controlWidth: false
            controlHeight: false
            PlainButton { text: "Buy shares" }
            PlainButton { text: "Navigate"; color: "#27527F"; edgeColor: "#1D3557" }
        }
        HorizontalGroup {
            width: 984
            height: 132
            spacing: 24
            controlWidth: false
            controlHeight: false
            PlainButton { text: "Not now"; interactable: false }
            PlainButton { text: "From level 5"; locked: true }
        }
        HorizontalGroup {
            width: 984
            height: 96
            spacing: 48
            controlWidth: false
            controlHeight: false
            align: Group.MiddleLeft
            PlainSwitch {}
            PlainSwitch { checked: true }
            PlainSwitch { checked: true; interactable: false }
        }
        HorizontalGroup {
            width: 984
            height: 96
            spacing: 24
            controlWidth: false
            controlHeight: false
            PlainCheckBox { text: "Tell me of offers"; checked: true }
            PlainCheckBox { text: "Play music" }
        }
        HorizontalGroup {
            width: 984
            height: 96
            spacing: 24
            controlWidth: false
            controlHeight: false
            PlainChoice { text: "Price"; group: sorting; checked: true }
            PlainChoice { text: "Distance"; group: sorting }
            PlainChoice { text: "Name"; group: sorting }
        }
        PlainSlider { width: 984; maximum: 100; value: 35 }
        PlainSlider { width: 984; maximum: 100; value: 100; interactable: false }
        PlainTextField { width: 984; hint: "Your name" }
        PlainTextField { objectName: "open"; width: 984; text: "Ada 🎉" }
        PlainDropdown {
            objectName: "country"
            width: 984
            hint: "Country"
            options: ["Austria", "Belgium", "Croatia", "Denmark", "Estonia", "Finland", "Greece", "Hungary"]
            value: 3
        }
    }
}
