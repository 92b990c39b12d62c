/*
 * Declares the bank's side of an order that the player cannot pay for: a check for refusal, and
 * offers of the missing coins, cash or influence.
 */
#pragma once
#include "game/bank/shortfall.h"

namespace Bank {

class ShortfallGuide : public Game::Shortfall::IGuide {
public:
    bool IsRefused(const Game::Shortfall::Order& order) override;
    void OfferCoins(qint64 missing, const Game::Shortfall::Order& order) override;
    void OfferCash(const Engine::BigInteger& missing, const Game::Shortfall::Order& order, qint64 coinsToKeep) override;
    void OfferInfluence(const Game::Shortfall::Order& order) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}
};

}  // namespace Bank
