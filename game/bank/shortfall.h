#pragma once
#include "core/services/service.h"
#include "engine/text/big_integer.h"

namespace Engine {
class Behaviour;
}

// Leads a player who cannot pay to where the rest can be had:
//
//     SubscribeBasedOnPrice(button, coins, price, buy, [=] { Shortfall::Coins(price - coins); });
namespace Shortfall {

// Whether analytics hears that the bank was seen for want of coins.
enum class Report { View, None };

// The popup with two coin packs. It goes with the button that needs them, as when an auction ends meanwhile.
void Coins(qint64 missing, Report report = Report::View, Engine::Behaviour* needing = nullptr);
// The refill page, set to the coins that cover it. It warns who would not keep the coins that the purchase costs, too.
void Cash(const Engine::BigInteger& missing, qint64 coinsToKeep = 0);
// The exchange page.
void Influence();

// The bank's side of the above.
class IGuide : public virtual Services::IService {
public:
    virtual void OfferCoins(qint64 missing, Engine::Behaviour* needing) = 0;
    virtual void OfferCash(const Engine::BigInteger& missing, qint64 coinsToKeep) = 0;
    virtual void OfferInfluence() = 0;
};

}  // namespace Shortfall
