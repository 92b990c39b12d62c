#pragma once
#include "game/bank/shortfall.h"

namespace Services {

class ShortfallGuide : public Shortfall::IGuide {
public:
    void OfferCoins(qint64 missing, Engine::Behaviour* needing) override;
    void OfferCash(const Engine::BigInteger& missing, qint64 coinsToKeep) override;
    void OfferInfluence() override;
    void HookIntoEvents(Game&) override {}
};

}  // namespace Services
