#include "bank/catalogue/product_service.h"

#include "engine/text/logging.h"

namespace Services::InAppPurchase {

std::optional<Product> ProductService::requireProduct(const QString& id) const
{
    const std::optional<Product> product = catalogue.FindProduct(id);
    if (!product)
        Engine::Log::error(QStringLiteral("Failed to find a product with ID: ") + id);
    return product;
}

Engine::Task<bool> ProductService::buy(const QString& id, std::function<void()> delivered)
{
    Checkout::Order order;
    order.ProductId = id;
    order.Delivered = [this, id, delivered](const QByteArray&) {
        if (delivered)
            delivered();
        OnPurchased({id});
    };
    return catalogue.Checkout.Buy(requireProduct(id), order);
}

}  // namespace Services::InAppPurchase
