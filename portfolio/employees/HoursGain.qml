import UI.Layouts
import Engine.Ui
import Portfolio
import UI

ProgressInfo {
    impactCalculationSlider: bar
    currentHoursImageDown: before
    currentHoursCalculationsText: hoursBefore
    currentText: labelBefore
    maxHoursImageDown: after
    maxHoursCalculationsText: hoursAfter
    maxText: labelAfter
    components: VerticalGroup { spacing: 18 }

    // Turned round: what is gained lies at the right end, after the hours of today.
    ProgressBar { id: bar; height: 36; rotation: 180; restStyle: Style.HeaderLight }
    HorizontalGroup {
        spacing: 24

        VerticalGroup {
            id: before
            components: LayoutElement { preferredWidth: 100; flexibleWidth: 1 }

            TranslatableText { id: hoursBefore; style: TextStyle.Heading; wrap: false }
            TranslatableText { id: labelBefore; style: TextStyle.SmallSoft }
        }
        VerticalGroup {
            id: after
            components: LayoutElement { preferredWidth: 100; flexibleWidth: 1.5 }

            TranslatableText { id: hoursAfter; style: TextStyle.Heading; textColor: Style.Positive; align: Label.Right; wrap: false }
            TranslatableText { id: labelAfter; style: TextStyle.SmallSoft; align: Label.Right }
        }
    }
}
