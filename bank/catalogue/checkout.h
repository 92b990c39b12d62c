#pragma once
#include "engine/reactive/stream.h"
#include "platform/store/store_sdk.h"

namespace Services::InAppPurchase {

// The one way of every purchase for money: one at a time, to its end, with the player told what went wrong.
class Checkout : public Engine::Owner {
public:
    struct Order : StoreSdk::Order {
        // With the backend's answer, when the player's money is up to date and the shop is still busy.
        std::function<void(const QByteArray& content)> Delivered;
    };

    // Whether it was delivered. An order that comes while another is pending is dropped.
    Engine::Task<bool> Buy(std::optional<Product> product, Order order);

    Engine::Stream<bool> IsPending() const { return isPending; }

private:
    Engine::Task<bool> payAndDeliver(Product product, Order order);

    Engine::Property<bool> isPending{false};
};

}  // namespace Services::InAppPurchase
