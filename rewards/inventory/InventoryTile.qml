import Rewards.Layouts
import Engine.Ui
import Rewards
import UI

InventoryCard {
    objectName: "inventoryCard"
    width: 320
    height: 500
    usableCard: card
    timerText: timer
    timerStyle: tag
    backgroundStyle: ground
    button: tap

    Button {
        id: tap
        stretch: true
        pressedScale: 0.97
        components: ButtonAudioListener {}

        StyledPanel { id: ground; stretch: true; radius: Radius.Card; style: Style.BgLayer01; shadow: 18; shadowDrop: 6 }
        UsableCardView {
            id: card
            anchorMin: "0,0"
            anchorMax: "1,1"
            offsetMin: "8,88"
            offsetMax: "-8,-8"
            components: CanvasGroup { catchPointers: false }
        }
        StyledPanel {
            id: tag
            anchorMin: "0,0"
            anchorMax: "1,0"
            offsetMin: "24,20"
            offsetMax: "-24,84"
            radius: Radius.Round
            style: Style.DarkBox

            ExtendedText { id: timer; stretch: true; style: TextStyle.BodyOnDark; align: Label.Center; wrap: false }
        }
    }
}
