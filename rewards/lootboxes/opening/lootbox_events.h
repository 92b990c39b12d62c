#pragma once

#include "game/rewards/lootbox.h"
#include "rewards/lootboxes/lootbox_venues.h"

// What analytics hears while a case is opened.
namespace UI::Popups::Lootbox::LootboxEvents {

void opened(const Models::Lootboxes::LootboxReward& purchase, const Models::Lootboxes::Rewards& chest,
            const LootboxVenues& venues);
// Followed by the event of each chest.
void openedAll(const Models::Lootboxes::LootboxReward& purchase, const QList<Models::Lootboxes::Rewards>& chests,
               const LootboxVenues& venues);
void summaryDisplayed(const Models::Lootboxes::LootboxReward& purchase, const LootboxVenues& venues);

}  // namespace UI::Popups::Lootbox::LootboxEvents
