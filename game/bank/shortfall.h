#pragma once
#include "core/services/service.h"
#include "engine/object/behaviour.h"
#include "engine/text/big_integer.h"

// Leads a player who cannot pay to where the rest can be had:
//
//     subscribeBasedOnPrice(button, coins, price, buy, [=] { Shortfall::coins(price - coins, {button}); });
//
// Nothing is sold for an order that would be refused all the same: then the player reads why.
namespace Game::Shortfall {

// The key of what the backend would answer to an order that is paid for; nothing where it would take it.
using Refusal = std::function<QString()>;

// What something is missing for. The offer closes when its button goes, as when an auction ends, and when it would be
// refused.
struct Order {
    Engine::Behaviour* Button = nullptr;
    Shortfall::Refusal Refusal = {};
};

// Whether analytics hears that the bank was seen for want of coins.
enum class Report { View, None };

// The popup with two coin packs.
void coins(qint64 missing, const Order& order = {}, Report report = Report::View);
// The refill page, set to the coins that cover it. It warns who would not keep the coins that the purchase costs, too.
void cash(const Engine::BigInteger& missing, const Order& order = {}, qint64 coinsToKeep = 0);
// The exchange page.
void influence(const Order& order = {});

// The bank's side of the above.
class IGuide : public virtual Core::IService {
public:
    // Then the player has been told.
    virtual bool IsRefused(const Order& order) = 0;
    virtual void OfferCoins(qint64 missing, const Order& order) = 0;
    virtual void OfferCash(const Engine::BigInteger& missing, const Order& order, qint64 coinsToKeep) = 0;
    virtual void OfferInfluence(const Order& order) = 0;
};

}  // namespace Game::Shortfall
