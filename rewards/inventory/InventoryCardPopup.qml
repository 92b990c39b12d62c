import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

InventoryCardPopup {
    usableCard: card
    titleText: title
    infoText: info
    timerText: timer
    closeButton: frame.closeButton
    useButton: use

    PopupFrame {
        id: frame

        TranslatableText { id: title; style: TextStyle.Title; align: Label.Center }
        CardShowcase { UsableCardView { id: card; stretch: true } }
        TranslatableText { id: info; style: TextStyle.BodySoft; align: Label.Center }
        HorizontalGroup {
            spacing: 12
            align: Group.MiddleCenter
            components: ReadingOrder {}

            StyledIcon { width: 48; height: 48; glyph: "timer-sand"; style: Style.CloseButtonPressedHighlight }
            TranslatableText { key: "inventory_expires_in"; style: TextStyle.BodySoft; wrap: false }
            ExtendedText { id: timer; style: TextStyle.BodyBold; wrap: false }
        }
        BigButton { id: use; key: "inventory_use" }
    }
}
