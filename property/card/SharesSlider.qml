import UI.Layouts
import Engine.Ui
import UI

// A number of shares, over the slider that chooses it.
VerticalGroup {
    property alias slider: slider
    property alias amount: amount

    HorizontalGroup {
        spacing: 12
        align: Group.MiddleCenter
        ExtendedText { style: TextStyle.Figure; text: "<sprite=\"ic_text_currencies\" index=0>"; wrap: false }
        ExtendedText { id: amount; style: TextStyle.Figure; wrap: false; tabularDigits: true }
    }
    AmountSlider { id: slider }
}
