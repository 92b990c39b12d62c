/*
 * Picks the cases to offer in a slot by filtering the promoted groups, without sorting or dropping
 * repeats.
 */
#include "game/rewards/lootbox.h"

namespace Game::Lootboxes {

QList<LootboxBundle> listedLootboxes(const QList<PromotedLootboxData>& groups, PromotedLootboxData::SlotTypes slot)
{
    QList<LootboxBundle> listed;
    for (const PromotedLootboxData& group : groups) {
        for (const LootboxBundle& bundle : group.Bundles) {
            if (group.IsShownIn(slot) && group.BundlePriorities.contains(bundle.Id))
                listed += bundle;
        }
    }
    return listed;
}

QList<LootboxBundle> lootboxesForPopUp(const QList<PromotedLootboxData>& groups)
{
    constexpr auto slot = PromotedLootboxData::SlotTypes::PopUp;
    if (const QList<LootboxBundle> listed = listedLootboxes(groups, slot); !listed.isEmpty())
        return listed;
    // Nothing is listed, so the first group shown in this slot decides alone: if it holds no
    // cases, the result is empty and later groups are not tried.
    for (const PromotedLootboxData& group : groups) {
        if (group.IsShownIn(slot))
            return group.Bundles.mid(0, 1);
    }
    return {};
}

}  // namespace Game::Lootboxes
