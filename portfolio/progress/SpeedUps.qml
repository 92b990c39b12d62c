import Portfolio.Layouts
import Engine.Ui
import Portfolio
import UI

SpeedUpPanel {
    durationSpeedUpButton: duration
    percentSpeedUpButton: percent
    leftToWatchText: left
    cooldownText: cooldown
    components: VerticalGroup { spacing: 18 }

    HorizontalGroup {
        spacing: 24

        VideoButton { id: duration; objectName: "durationSpeedUpButton" }
        VideoButton { id: percent; objectName: "percentSpeedUpButton" }
    }
    TranslatableText {
        id: left
        style: TextStyle.SmallSoft
        align: Label.Center
        components: LayoutElement { minHeight: 36 }
    }
    TranslatableText { id: cooldown; active: false; style: TextStyle.Small; textColor: Style.Promo; align: Label.Center }
}
