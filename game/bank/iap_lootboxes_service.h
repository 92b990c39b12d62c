#pragma once
#include "game/bank/iap_service.h"
#include "platform/analytics/analytics_catalogue.h"

namespace Game::Lootboxes {
struct LootboxBundle;
struct LootboxReward;
}  // namespace Game::Lootboxes

namespace Game {

// A purchase raises OnPurchaseStarted, OnPurchased and OnRewardReceived in this order, and then opens the popup in
// which the chests are opened.
class IAPLootboxesService : public virtual IAPService {
public:
    // Nothing while the store has no record of it.
    virtual std::optional<Platform::Product> GetProductDataByID(const QString& sku) const = 0;
    virtual Engine::Task<bool> Purchase(const Lootboxes::LootboxBundle& lootbox,
                                        const Platform::SourceScreen& source) = 0;

    // It was paid for, and is being delivered.
    Engine::Event<> OnPurchaseStarted;
    Engine::Event<const Lootboxes::LootboxReward&> OnRewardReceived;
};

}  // namespace Game
