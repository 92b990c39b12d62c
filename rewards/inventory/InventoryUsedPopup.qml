import Rewards.Layouts
import UI.Layouts
import Engine.Ui
import Rewards
import UI

InventoryUsedPopup {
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
