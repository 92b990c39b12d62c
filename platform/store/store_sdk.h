#pragma once
#include "engine/async/task.h"
#include "platform/store/product.h"

#include <QStringList>

namespace Platform {

// The phone's store, which takes real money. What was paid for it holds until it is finished, also over a restart, so
// that a purchase whose delivery failed is delivered later.
//
// The fake takes none: it has its prices from the sandbox. `sdk store late 5` delays records and
// payments, `fail` refuses both, `absent` is a phone without a store, as is every run against another backend. After
// `device store cancel` the player backs out of the next payment; `expect unfinished 1` counts what it holds.
class StoreSdk {
public:
    // It comes back with the purchase. Real stores give only the product and a short token back: the bridge to one
    // keeps the other members itself by that token, over a restart, too. Without Seller nobody hears of the delivery,
    // so that a case stays unopened and a starter pack on sale; without Buyer the next account on the phone gets what
    // this one has paid for.
    struct Order {
        QString ProductId;
        QString VenueId;  // that a lootbox features
        QString Seller;   // the service that offered the product
        QString OfferId;  // the promotion or banner that sold it
        QString Buyer{};  // the id of the account that it is for; none for a guest's
        static void Fields(auto& model, auto& field)
        {
            field("productId", model.ProductId);
            field("venueId", model.VenueId);
            field("seller", model.Seller);
            field("offerId", model.OfferId);
            field("buyer", model.Buyer);
        }
    };

    struct Purchase {
        QString Id;
        StoreSdk::Order Order;
        static void Fields(auto& model, auto& field)
        {
            field("id", model.Id);
            field("order", model.Order);
        }
    };

    // A payment that waits for an approval is told as Cancelled, and once it is approved by Unfinished().
    enum class Outcome { Paid, Cancelled, Failed, Absent };

    struct Payment {
        StoreSdk::Outcome Outcome = Outcome::Failed;
        StoreSdk::Purchase Purchase;  // when it was paid
    };

    // The records that it has of these; none when it cannot be asked.
    static Engine::Task<std::optional<QList<Product>>> FetchProducts(QStringList ids);

    static Engine::Task<Payment> Pay(Order order);
    // The backend grants a purchase once, however often it is asked, and answers the same each time: of a lootbox, what
    // was in it. Nothing when no answer of its own came.
    static Engine::Task<std::optional<QByteArray>> Deliver(Purchase purchase);
    // Paid for and not finished; none when the store cannot be asked.
    static Engine::Task<std::optional<QList<Purchase>>> Unfinished();
    static void Finish(const Purchase& purchase);

    static inline bool cancelsNextPayment = false;
    static void AddOrders();
};

}  // namespace Platform
