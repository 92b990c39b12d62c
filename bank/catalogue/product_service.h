#pragma once
#include "bank/catalogue/catalogue.h"

class Game;

namespace Services::InAppPurchase {

// What the classes behind the kinds of products share.
class ProductService : public virtual IAPService, public Engine::Owner {
public:
    ProductService(Catalogue& catalogue, const char* name) : Name(QLatin1String(name)), catalogue(catalogue) {}

    virtual void HookIntoEvents(Game&) {}
    Engine::Stream<bool> OnPendingPurchase() const override { return catalogue.Checkout.IsPending(); }

    // One of its products was paid for.
    virtual void OnPaid() {}
    // It was not delivered at once, or before the last start.
    virtual void OnOwed() {}
    // The player has it and his money is up to date; also of what was paid for before the last start.
    virtual void OnDelivered(const StoreSdk::Order& order, const QByteArray& content);

    const QString Name;  // in the log, and in what the store holds

protected:
    // Logs when there is none.
    std::optional<Product> requireProduct(const QString& id) const;
    Engine::Task<bool> buy(const QString& id, const QString& offerId = {}, const QString& venueId = {});

    Catalogue& catalogue;
};

}  // namespace Services::InAppPurchase
