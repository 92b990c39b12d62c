import Portfolio.Layouts
import UI.Layouts
import Engine.Ui
import Portfolio
import UI

FinishProcessView {
    property alias titleKey: title.key
    property alias emblem: emblem

    stretch: true
    speedUps: adverts
    backButton: frame.closeButton
    finishLevelUpButton: finish
    finishCostInCoins: finish.caption
    durationText: time
    venueName: venue

    PopupFrame {
        id: frame

        Emblem { id: emblem }
        VerticalGroup {
            spacing: 12

            TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
            ExtendedText { id: venue; style: TextStyle.BodySoft; align: Label.Center }
        }
        Well {
            TranslatableText { key: "process_time_left"; style: TextStyle.SmallSoft; align: Label.Center }
            ExtendedText { id: time; style: TextStyle.Figure; align: Label.Center; wrap: false }
        }
        SpeedUps { id: adverts }
        BigButton { id: finish }
    }
}
