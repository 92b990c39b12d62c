#pragma once
#include "bank/catalogue/checkout.h"
#include "game/bank/in_app_purchase_listener.h"

#include <QHash>

namespace Bank {

class ProductService;

// Owns the services of all kinds of products, and the store's records of what they offer. A product that two services
// offer belongs to the earlier one; none ever leaves.
class Catalogue : public Game::InAppPurchaseListener, public Engine::Owner {
public:
    Catalogue();
    ~Catalogue() override;

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    Engine::Task<> Initialize() override;
    std::vector<Game::IAPService*> IapServices() const override;

    // With `append` a ready catalogue also asks the store for the new ones, and any other does nothing.
    Engine::Task<> UpdateBundleItems(ProductService* service, bool append);
    // Of all products, as the store has them now. Whether it has answered.
    Engine::Task<bool> FetchRecords();

    const QList<Game::IBundleItem>& InAppBundles() const { return inAppBundles; }
    // Nothing until the catalogue is ready.
    std::optional<Platform::Product> FindProduct(const QString& id) const;

    // To the service that sold it. A listener's fault must not leave the shop busy for good.
    void TellPaid(const Platform::StoreSdk::Order& order);
    void TellOwed(const Platform::StoreSdk::Order& order);
    void TellDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content);

    Bank::Checkout Checkout{*this};

private:
    void tellSeller(const Platform::StoreSdk::Order& order, const std::function<void(ProductService&)>& tell);
    Engine::Task<bool> gather();
    Engine::Task<bool> fetchRecords(QStringList ids);
    Engine::Task<> becomeReady();

    std::vector<std::unique_ptr<ProductService>> services;
    QList<Game::IBundleItem> inAppBundles;
    QHash<QString, Platform::Product> records;
};

}  // namespace Bank
