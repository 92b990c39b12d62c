import Engine.Ui
import Rewards
import Rewards.Layouts
import UI
import UI.Layouts

InventoryUsedPopupView {
    usableCard: card
    infoText: info
    buttonText: use.caption
    closeButton: frame.closeButton
    useButton: use

    PopupFrame {
        id: frame

        TranslatableText { key: "inventory_card_used"; style: TextStyle.Title; align: Label.Center }
        CardShowcase { UsableCardView { id: card; stretch: true } }
        TranslatableText { id: info; style: TextStyle.BodySoft; align: Label.Center }
        BigButton { id: use }
    }
}
