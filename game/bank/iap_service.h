#pragma once
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "game/bank/bundle_item.h"
#include "platform/store/product.h"

#include <QList>

namespace Game {

using BundleItems = std::optional<QList<IBundleItem>>;

// One kind of product that is sold for money. Reach the kinds by InAppPurchaseListener::GetService.
//
// The shop makes one purchase at a time, of whatever kind. A purchase runs to its end whoever asked for it, tells the
// player itself what went wrong, and has refreshed the player's money when it ends; it answers whether it was
// delivered.
class IAPService {
public:
    virtual ~IAPService() = default;

    // What it offers now.
    virtual Engine::Task<BundleItems> GetBundleItems(Engine::CancellationToken token) = 0;

    // Whether the shop is busy with a purchase: the value at once, then each change.
    virtual Engine::Stream<bool> OnPendingPurchase() const = 0;
    // For each delivered product of this kind.
    Engine::Event<const BoughtBundle&> OnPurchased;
};

}  // namespace Game
