import Bank.Layouts
import Bank
import UI

OfferCard {
    titleKey: "offer_trio_title"

    RewardChip { slot.slotId: "slot_1"; slot.reward: OfferRewardSlot.Coins }
    RewardChip { slot.slotId: "slot_2"; slot.reward: OfferRewardSlot.Cash; style: Style.GoodTint }
    RewardChip { slot.slotId: "slot_3"; slot.reward: OfferRewardSlot.Lawyer; style: Style.HeaderTint }
}
