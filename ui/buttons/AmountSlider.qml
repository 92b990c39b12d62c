import UI.Layouts
import Engine.Ui
import UI

// A slider between a minus and a plus.
SteppedSlider {
    slider: bar
    minusButton: minus
    plusButton: plus
    components: HorizontalGroup { spacing: 24; align: Group.MiddleCenter }

    RoundButton { id: minus; glyph: "minus" }
    SliderBar { id: bar }
    RoundButton { id: plus; glyph: "plus" }
}
