#pragma once
#include "bank/catalogue/catalogue.h"

namespace Core {
class ServiceRegistry;
}

namespace Bank {

// What the classes behind the kinds of products share.
class ProductService : public virtual Game::IAPService, public Engine::Owner {
public:
    ProductService(Catalogue& catalogue, const char* name) : Name(QLatin1String(name)), catalogue(catalogue) {}

    virtual void HookIntoEvents(Core::ServiceRegistry&) {}
    Engine::Stream<bool> OnPendingPurchase() const override { return catalogue.Checkout.IsPending(); }

    // The store has told its record of new ones.
    virtual void OnListed() {}
    // One of its products was paid for.
    virtual void OnPaid() {}
    // It was not delivered at once, or before the last start.
    virtual void OnOwed() {}
    // The player has it and his money is up to date; also of what was paid for before the last start.
    virtual void OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content);

    const QString Name;  // in the log, and in what the store holds

protected:
    // Logs when there is none.
    std::optional<Platform::Product> requireProduct(const QString& id) const;
    Engine::Task<bool> buy(const QString& id, const QString& offerId = {}, const QString& venueId = {});

    Catalogue& catalogue;
};

}  // namespace Bank
