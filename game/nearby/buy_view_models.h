#pragma once
#include "game/account/player_summary.h"
#include "game/nearby/venue_reactive_model.h"
#include "game/property/venue_details.h"

struct PlayerReactiveModel {
    Engine::Property<qint64> Level;
    Engine::Property<Engine::BigInteger> Cash;
    Engine::Property<qint64> Coins;
    Engine::Property<qint64> Influence;

    void Update(const std::optional<Models::Summary::PlayerBalance>& balance, qint64 level);
    bool IsValid() const { return Cash.hasValue() && Coins.hasValue() && Influence.hasValue(); }
};

// Prices are those of one share.
struct VenueDetailsReactiveModel {
    Engine::Property<qint64> Valuation;
    Engine::Property<qint64> PriceCash;
    Engine::Property<double> PriceInfluence;
    Engine::Property<qint64> PriceRegularCash;
    Engine::Property<qint64> PriceCoins;
    Engine::Property<qint64> PriceCashExchange;
    Engine::Property<std::optional<Models::Portfolio::Contract>> PriceContract;
    Engine::Property<qint64> EstimationsRent;
    Engine::Property<qint64> EstimationsCosts;
    Engine::Property<qint64> EstimationsProfit;

    // Prices and estimations that are missing stay as they were.
    void Update(const Models::Portfolio::VenueDetails& details);
    // At least one way of paying has a price.
    bool IsValid() const;
};

// What the buy card shows of a venue. Each member is null until its source has come, and is updated in place from then
// on.
class BuyNearVenueViewModel {
public:
    BuyNearVenueViewModel(const std::optional<Models::Summary::PlayerSummary>& playerSummary,
                          const std::optional<Models::Venues::Venue>& venue,
                          const std::optional<Models::Shares::Share>& share,
                          const std::optional<Models::Portfolio::VenueDetails>& venueDetails,
                          const std::optional<Models::Profit::BuyEstimation>& buyEstimation)
    {
        Update(playerSummary, venue, share, venueDetails, buyEstimation);
    }

    // Share and estimation count only together with a venue.
    void Update(const std::optional<Models::Summary::PlayerSummary>& playerSummary,
                const std::optional<Models::Venues::Venue>& venue, const std::optional<Models::Shares::Share>& share,
                const std::optional<Models::Portfolio::VenueDetails>& venueDetails,
                const std::optional<Models::Profit::BuyEstimation>& buyEstimation);
    bool IsValid() const;

    std::shared_ptr<PlayerReactiveModel> Player;
    std::shared_ptr<VenueReactiveModel> Venue;
    std::shared_ptr<VenueDetailsReactiveModel> VenueDetails;
};

// The player's contracts, by tier.
struct ContractViewModel {
    qint64 Contract1 = 0;
    qint64 Contract2 = 0;
    qint64 Contract3 = 0;
    qint64 Contract4 = 0;
    qint64 Contract5 = 0;

    // None of any tier without a balance.
    static ContractViewModel of(const std::optional<Models::Summary::PlayerBalance>& balance);
    // 0 for a tier that there is not.
    qint64 holding(qint32 tier) const;
};
