import Engine.Ui
import Rewards
import UI
import UI.Layouts

OpenPromotedLootboxesButton {
    active: false
    width: 120
    height: 144
    button: tap
    timerBox: clock
    timerText: timeLeft

    RoundButton {
        id: tap
        objectName: "lootboxButton"
        style: Style.PremiumBackground03

        Image { stretch: true; margin: 6; picture: "assets_premium/icon_lootbox"; catchesPointers: false }
    }
    StyledPanel {
        id: clock
        anchorMin: "0,0"
        anchorMax: "1,0"
        offsetMin: "-12,0"
        offsetMax: "12,42"
        radius: Radius.Round
        style: Style.BundleBadge
        catchesPointers: false

        ExtendedText { id: timeLeft; stretch: true; style: TextStyle.ButtonAsWritten; textSize: Style.Mini; align: Label.Center; wrap: false; catchesPointers: false }
    }
}
