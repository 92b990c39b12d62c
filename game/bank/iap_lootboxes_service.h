#pragma once
#include "game/bank/iap_service.h"
#include "platform/analytics/analytics_catalogue.h"

namespace Models::Lootboxes {
struct LootboxBundle;
struct LootboxReward;
}  // namespace Models::Lootboxes

namespace Services::InAppPurchase {

// A purchase raises OnPurchaseStarted, OnPurchased and OnRewardReceived in this order, and then opens the popup in
// which the chests are opened.
class IAPLootboxesService : public virtual IAPService {
public:
    // Nothing while the store has no record of it.
    virtual std::optional<Product> GetProductDataByID(const QString& sku) const = 0;
    virtual Engine::Task<bool> Purchase(const Models::Lootboxes::LootboxBundle& lootbox,
                                        const GameServices::Analytics::SourceScreen& source) = 0;

    // It was paid for, and is being delivered.
    Engine::Event<> OnPurchaseStarted;
    Engine::Event<const Models::Lootboxes::LootboxReward&> OnRewardReceived;
};

}  // namespace Services::InAppPurchase
