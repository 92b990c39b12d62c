#pragma once
#include "engine/async/task.h"
#include "platform/store/product.h"

#include <QStringList>
#include <functional>

// The phone's store, which takes real money.
//
// The stand-in takes none: it has its prices from the stand-in of the backend, and tells that what was bought. `sdk
// store late 5` delays records and payments, `fail` refuses both, `absent` is a phone without a store, as is every run
// against another backend. After `device store cancel` the player backs out of the next payment.
class StoreSdk {
public:
    struct Order {
        QString ProductId;
        QString VenueId;             // that a lootbox features
        std::function<void()> Paid;  // before the backend delivers
    };

    enum class Outcome { Delivered, Cancelled, Failed, NotDelivered, Absent };

    struct Receipt {
        StoreSdk::Outcome Outcome = Outcome::Failed;
        QByteArray Content;  // the backend's answer: of a lootbox, what was in it
    };

    // The records that it has of these; none when it cannot be asked.
    static Engine::Task<std::optional<QList<Product>>> fetchProducts(QStringList ids);
    // Sent once, and never again by itself.
    static Engine::Task<Receipt> purchase(Order order);

    static inline bool cancelsNextPayment = false;
    static void addOrders();
};
