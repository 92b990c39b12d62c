#pragma once
#include "game/bank/shortfall.h"

namespace Services {

class ShortfallGuide : public Shortfall::IGuide {
public:
    bool IsRefused(const Shortfall::Order& order) override;
    void OfferCoins(qint64 missing, const Shortfall::Order& order) override;
    void OfferCash(const Engine::BigInteger& missing, const Shortfall::Order& order, qint64 coinsToKeep) override;
    void OfferInfluence(const Shortfall::Order& order) override;
    void HookIntoEvents(Game&) override {}
};

}  // namespace Services
