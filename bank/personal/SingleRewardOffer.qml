import Bank.Layouts
import Bank
import UI

OfferCard {
    titleKey: "offer_single_title"

    RewardChip { slot.slotId: "slot_1"; slot.reward: OfferRewardSlot.Coins; slot.style: TextStyle.Figure }
}
