#pragma once
#include "engine/text/big_integer.h"
#include "game/account/player_summary.h"
#include "game/nearby/contract_view_model.h"
#include "game/property/shares.h"
#include "game/property/venue_details.h"

namespace Property {

// The arithmetic of the buy section: what the chosen shares cost, how many the player can pay for, and what a tap on
// the button leads to. The backend decides what is really charged.
struct BuyvenueViewModel {
    // Beginners are offered only this part of what their cash would buy.
    static constexpr double LOW_LEVEL_SHARES_MULTIPLIER = 0.25;
    static constexpr qint64 FULL_OFFER_LEVEL = 6;

    struct Outcome {
        enum Kind { Buy, OfferCoins, OfferInfluence, OfferCash };
        Kind Step = Buy;
        Engine::BigInteger Missing;  // coins or cash
        bool LooksLocked = false;
        friend bool operator==(const Outcome&, const Outcome&) = default;
    };

    Game::Portfolio::Price Price;    // of one share
    Game::PrintPricePerShare Print;  // nothing, unless shares are printed
    qint64 AvailableShares = 0;
    qint64 SharesToBuy = 0;

    qint64 PlayerLevel = 0;
    Game::PlayerBalance Balance;

    // Between 1 and the shares for sale; 1 when nothing has a price.
    qint64 SharesUserCanBuy() const;
    Outcome GetOutcome() const;

    // For a trend.
    bool IsReduced() const { return Price.Cash < Price.RegularCash; }
    Engine::BigInteger CashCost() const { return Engine::BigInteger(Price.Cash) * SharesToBuy; }
    Engine::BigInteger RegularCashCost() const { return Engine::BigInteger(Price.RegularCash) * SharesToBuy; }
    Engine::BigInteger CoinsCost() const { return Engine::BigInteger(Price.Coins) * SharesToBuy; }
    double InfluenceCost() const { return Price.Influence * double(SharesToBuy); }
    Engine::BigInteger ContractsCost() const { return Engine::BigInteger(ContractPrice()) * SharesToBuy; }
    qint64 PrintingFee() const;

    qint64 ContractPrice() const { return Price.Contract ? Price.Contract->Cost : 0; }
    // Of the tier that the price asks for.
    qint64 PlayerContracts() const
    {
        return Price.Contract ? Game::ContractViewModel::Of(Balance).Holding(Price.Contract->Tier) : 0;
    }
};

}  // namespace Property
