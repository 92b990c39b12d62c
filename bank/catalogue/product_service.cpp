/*
 * Gives the product services their common way to look up, buy and announce a product.
 */
#include "bank/catalogue/product_service.h"

#include "engine/text/logging.h"

namespace Bank {

std::optional<Platform::Product> ProductService::requireProduct(const QString& id) const
{
    const std::optional<Platform::Product> product = catalogue.FindProduct(id);
    if (!product)
        Engine::Log::error(QStringLiteral("Failed to find a product with ID: ") + id);
    return product;
}

Engine::Task<bool> ProductService::buy(const QString& id, const QString& offerId, const QString& venueId)
{
    // A missing product is passed on as it is, because Buy then tells the player that it is
    // unavailable. The seller's Name leads later news back here.
    return catalogue.Checkout.Buy(requireProduct(id), {id, venueId, Name, offerId});
}

void ProductService::OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray&)
{
    OnPurchased({order.ProductId});
}

}  // namespace Bank
