#pragma once
#include "core/utils/retry.h"
#include "engine/reactive/stream.h"
#include "platform/store/store_sdk.h"

namespace Bank {

class Catalogue;

// The one way of every purchase for money: one at a time, to its end, with the player told what went wrong. What was
// paid for is never paid for again before it has arrived: it is delivered as soon as the backend can be reached, also
// after a restart. What the backend refuses is held, too, and offered ever more rarely, but at each return to the game.
// What an account has paid for waits for that account, whoever plays on this phone meanwhile. A guest's purchases
// follow him into the account that he takes.
class Checkout : public Engine::Owner {
public:
    explicit Checkout(Catalogue& catalogue);

    // Whether it was delivered. An order that comes while another is pending is dropped, and so is one that `isOffered`
    // denies when it is asked, right before the payment.
    Engine::Task<bool> Buy(std::optional<Platform::Product> product, Platform::StoreSdk::Order order,
                           std::function<Engine::Task<bool>()> isOffered = {});
    // Delivers what the store holds: what earlier runs have left, and what was approved late.
    Engine::Task<> Resume();

    Engine::Stream<bool> IsPending() const { return isPending; }
    // Whether something of this service was paid for by this player and has not arrived.
    bool IsOwed(const QString& seller) const;

private:
    static constexpr int LONGEST_PAUSE = 3600;  // seconds

    Engine::Task<std::optional<Platform::StoreSdk::Purchase>> pay(Platform::StoreSdk::Order order);
    Engine::Task<bool> deliver(Platform::StoreSdk::Purchase purchase);
    Engine::Task<bool> deliverLate();
    void deliverSoon();
    void addLate(const Platform::StoreSdk::Purchase& purchase);
    QList<Platform::StoreSdk::Purchase> owed() const;  // of the late ones, those of this player

    Catalogue& catalogue;
    Engine::Property<bool> isPending{false};
    QList<Platform::StoreSdk::Purchase> late;  // paid for, and not delivered at once
    bool isDeliveringLate = false;
    Core::Retry lateDeliveries{LONGEST_PAUSE};
};

}  // namespace Bank
