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

    const QString Name;  // in the log

protected:
    // Logs when there is none.
    std::optional<Product> requireProduct(const QString& id) const;
    // `delivered` runs before OnPurchased is raised.
    Engine::Task<bool> buy(const QString& id, std::function<void()> delivered = {});

    Catalogue& catalogue;
};

}  // namespace Services::InAppPurchase
