/*
 * Works out what the balance allows from prices per share. Each kind of payment is judged by
 * itself, and the scarcest one decides.
 */
#include "property/buy/buyvenue_view_model.h"

#include "engine/text/rounding.h"

namespace Property {

// At level 3, 10000 cash and a price of 100 give 100 shares, cut to 25; 30 coins at 2 each allow
// 15, so 15 is the answer, or 10 if no more are for sale.
qint64 BuyvenueViewModel::SharesUserCanBuy() const
{
    std::vector<qint64> counts;
    if (Price.Cash >= 1) {
        const double part = PlayerLevel < FULL_OFFER_LEVEL ? LOW_LEVEL_SHARES_MULTIPLIER : 1;
        counts.push_back(Engine::toInt64((Balance.Cash / Price.Cash).toDouble() * part));
    }
    if (Price.Influence > 0)
        counts.push_back(Engine::toInt64(std::floor(float(double(Balance.Influence) / Price.Influence))));
    if (Price.Coins >= 1)
        counts.push_back(Balance.Coins / Price.Coins);
    if (ContractPrice() >= 1)
        counts.push_back(PlayerContracts() / ContractPrice());
    return counts.empty() ? 1 : std::max<qint64>(1, std::min(std::ranges::min(counts), AvailableShares));
}

qint64 BuyvenueViewModel::PrintingFee() const
{
    // Rounded down before the minimum applies: 0.25 for 30 shares is 7, which a minimum of 20
    // lifts to 20.
    const qint32 byShares = Engine::toInt32(std::floor(float(Print.Coin) * float(SharesToBuy)));
    return Engine::toInt64(std::max(float(Print.CoinMinimalCost), float(byShares)));
}

BuyvenueViewModel::Outcome BuyvenueViewModel::GetOutcome() const
{
    if (Balance.Coins < CoinsCost())
        return {Outcome::OfferCoins, CoinsCost() - Balance.Coins, true};
    if (Balance.Coins < PrintingFee())
        return {Outcome::OfferCoins, PrintingFee() - Balance.Coins, true};

    const bool lacksCash = SharesToBuy >= 1 && Balance.Cash < CashCost();
    // At 1.2 influence, 10 shares need 12. With 11 the whole numbers ask for 10 only, so missing
    // cash is offered first.
    if (InfluenceCost() > double(Balance.Influence)) {
        // The look of the button goes by whole influence; where that seems to be enough, missing cash comes first.
        const bool looksLocked = Balance.Influence < Engine::BigInteger::fromDouble(Price.Influence) * SharesToBuy;
        if (!looksLocked && lacksCash)
            return {Outcome::OfferCash, CashCost() - Balance.Cash, false};
        return {Outcome::OfferInfluence, 0, looksLocked};
    }
    if (lacksCash)
        return {Outcome::OfferCash, CashCost() - Balance.Cash, true};
    if (Balance.Influence < Price.InfluenceFee)
        return {Outcome::OfferInfluence, 0, true};
    return {};
}

}  // namespace Property
