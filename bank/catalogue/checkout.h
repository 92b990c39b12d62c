#pragma once
#include "core/utils/retry.h"
#include "engine/reactive/stream.h"
#include "platform/store/store_sdk.h"

namespace Services::InAppPurchase {

class Catalogue;

// The one way of every purchase for money: one at a time, to its end, with the player told what went wrong. What was
// paid for is never paid for again before it has arrived: it is delivered as soon as the backend can be reached, also
// after a restart.
class Checkout : public Engine::Owner {
public:
    explicit Checkout(Catalogue& catalogue) : catalogue(catalogue) {}

    // Whether it was delivered. An order that comes while another is pending is dropped.
    Engine::Task<bool> Buy(std::optional<Product> product, StoreSdk::Order order);
    // Delivers what earlier runs have left.
    Engine::Task<> Resume();

    Engine::Stream<bool> IsPending() const { return isPending; }

private:
    Engine::Task<std::optional<StoreSdk::Purchase>> pay(StoreSdk::Order order);
    Engine::Task<bool> deliver(StoreSdk::Purchase purchase);
    Engine::Task<bool> deliverLate();
    void addLate(const StoreSdk::Purchase& purchase);

    Catalogue& catalogue;
    Engine::Property<bool> isPending{false};
    QList<StoreSdk::Purchase> late;  // paid for, and not delivered at once
    bool isDeliveringLate = false;
    Auxiliary::Retry lateDeliveries;
};

}  // namespace Services::InAppPurchase
