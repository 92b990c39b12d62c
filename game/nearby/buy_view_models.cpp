/*
 * Turns the player's summary, a venue and its price details into reactive properties for the buy
 * card. BuyNearVenueViewModel::Update hands each record to a part that is made when the record
 * first comes and written in place later, so whoever watches a part's properties keeps the same
 * source. The card is valid once all three parts exist and are valid themselves. Contracts stand
 * apart as a plain snapshot of the balance.
 */
#include "game/nearby/buy_view_models.h"

#include <array>

void PlayerReactiveModel::Update(const std::optional<Models::Summary::PlayerBalance>& balance, qint64 level)
{
    // The level is written even without a balance, but IsValid() looks only at the three amounts
    // below, so a level alone does not make the player valid.
    Level = level;
    if (!balance)
        return;
    Cash = balance->Cash;
    Coins = balance->Coins;
    Influence = balance->Influence;
}

void VenueDetailsReactiveModel::Update(const Models::Portfolio::VenueDetails& details)
{
    Valuation = details.Valuation;
    if (const auto& price = details.Price) {
        PriceCash = price->Cash;
        PriceInfluence = price->Influence;
        PriceRegularCash = price->RegularCash;
        PriceCoins = price->Coins;
        PriceCashExchange = price->CashExchange;
        PriceContract = price->Contract;
    }
    if (const auto& estimations = details.Estimations) {
        EstimationsRent = estimations->Rent;
        EstimationsCosts = estimations->Costs;
        EstimationsProfit = estimations->Profit;
    }
}

bool VenueDetailsReactiveModel::IsValid() const
{
    // Regular cash and the cash exchange price are not consulted: a share priced in these two
    // alone is not valid, while one with an influence price of 0.5 is.
    const auto contract = PriceContract.value();
    return PriceCash.value() > 0 || PriceCoins.value() > 0 || PriceInfluence.value() > 0
           || (contract && contract->Cost > 0);
}

void BuyNearVenueViewModel::Update(const std::optional<Models::Summary::PlayerSummary>& playerSummary,
                                   const std::optional<Models::Venues::Venue>& venue,
                                   const std::optional<Models::Shares::Share>& share,
                                   const std::optional<Models::Portfolio::VenueDetails>& venueDetails,
                                   const std::optional<Models::Profit::BuyEstimation>& buyEstimation)
{
    if (playerSummary) {
        if (!Player)
            Player = std::make_shared<PlayerReactiveModel>();
        Player->Update(playerSummary->Balance, playerSummary->Level);
    }
    // Without a venue neither branch runs, so a share or estimation that comes alone is dropped
    // and has to be passed again together with the venue.
    if (venue && Venue)
        Venue->Update(venue, share, buyEstimation);
    else if (venue)
        Venue = std::make_shared<VenueReactiveModel>(venue, share, false, buyEstimation);
    if (venueDetails) {
        if (!VenueDetails)
            VenueDetails = std::make_shared<VenueDetailsReactiveModel>();
        VenueDetails->Update(*venueDetails);
    }
}

bool BuyNearVenueViewModel::IsValid() const
{
    // Each null test must stand before the call on the same pointer, as a part is null until its
    // record has come.
    return Player && Player->IsValid() && VenueDetails && VenueDetails->IsValid() && Venue && Venue->IsValid();
}

ContractViewModel ContractViewModel::of(const std::optional<Models::Summary::PlayerBalance>& balance)
{
    if (!balance)
        return {};
    // The values are matched by position, so their order must follow the fields of the struct.
    return {balance->Contract1, balance->Contract2, balance->Contract3, balance->Contract4, balance->Contract5};
}

qint64 ContractViewModel::holding(qint32 tier) const
{
    const std::array byTier{Contract1, Contract2, Contract3, Contract4, Contract5};
    // Tiers count from 1: tier 3 reads index 2, which is Contract3, while 0 and 6 fall outside and
    // give 0.
    return tier >= 1 && tier <= qint32(byTier.size()) ? byTier[std::size_t(tier - 1)] : 0;
}
