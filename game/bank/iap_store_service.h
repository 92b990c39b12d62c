#pragma once
#include "core/balance/balance_config.h"
#include "game/bank/iap_service.h"

#include <variant>

namespace Game {

// Coin bundles and employees.
class IAPStoreService : public virtual IAPService {
public:
    static constexpr QLatin1String MOST_POPULAR_LABEL_ID{"com.morveskgames.tarvenorgo.coinBundle3"};
    static constexpr QLatin1String BEST_OFFER_LABEL_ID{"com.morveskgames.tarvenorgo.coinBundle6"};

    struct InAppProductData {
        std::variant<Core::BundleConfig, Core::RentExtensionConfig> ItemData;
        Platform::Product ProductData;
        Game::OfferType OfferType = Game::OfferType::Basic;

        // Nothing for an employee.
        const Core::BundleConfig* CoinBundle() const { return std::get_if<Core::BundleConfig>(&ItemData); }
    };
    using Lines = QList<std::pair<QString, InAppProductData>>;

    // By product id, those that the store has a record for: coin bundles, then employees, as the game's balance has
    // them now. Empty until the catalogue is ready.
    virtual Lines CurrentlyAvailableBundles() = 0;

    virtual Engine::Task<bool> Purchase(QString productId) = 0;
};

}  // namespace Game
