#pragma once

#include "game/rewards/lootbox.h"
#include "rewards/lootboxes/lootbox_venues.h"

// What analytics hears while a case is opened.
namespace Rewards::LootboxEvents {

void opened(const Game::Lootboxes::LootboxReward& purchase, const Game::Lootboxes::Rewards& chest,
            const LootboxVenues& venues);
// Followed by the event of each chest.
void openedAll(const Game::Lootboxes::LootboxReward& purchase, const QList<Game::Lootboxes::Rewards>& chests,
               const LootboxVenues& venues);
void summaryDisplayed(const Game::Lootboxes::LootboxReward& purchase, const LootboxVenues& venues);

}  // namespace Rewards::LootboxEvents
