/*
 * Declares the cards for chest rewards on top of one template that holds the reward's data. The
 * currency cards share a middle class that adds collecting, while the others derive from the
 * template directly. Each final class supplies only its front.
 */
#pragma once

#include "game/rewards/card.h"
#include "game/rewards/chest.h"

// What the cards of a chest turn out to be.
namespace Rewards {

// TReward needs a Type that converts to the server's card type; it goes to the base and is also
// what Type() returns.
template <class TReward>
class RewardCard : public Game::Card {
public:
    RewardCard(const QString& id, const TReward& data) : Card(id, data.Type), Data(data) {}

    Server::CardType Type() const override { return Data.Type; }

    // The card's own copy, so the reward it was made from need not outlive it.
    const TReward Data;
};

// Only currencies implement Collect among these cards. The front is left to the subclasses.
class CurrencyCard : public RewardCard<Game::Currency>, public Game::ICollectable, public Game::IAnimatable {
public:
    using RewardCard::RewardCard;
    Engine::Task<> Collect() override;
};

class CoinCard : public CurrencyCard {
public:
    using CurrencyCard::CurrencyCard;
    Game::FrontViewModel GetFront() const override;
};

class CashCard : public CurrencyCard {
public:
    using CurrencyCard::CurrencyCard;
    Game::FrontViewModel GetFront() const override;
};

class InfluenceCard : public CurrencyCard {
public:
    using CurrencyCard::CurrencyCard;
    Game::FrontViewModel GetFront() const override;
};

class AgentFreeCard : public RewardCard<Game::AgentInstantTravel> {
public:
    using RewardCard::RewardCard;
    Game::FrontViewModel GetFront() const override;
};

class UpgradeFreeCard : public RewardCard<Game::FreeUpgrade> {
public:
    using RewardCard::RewardCard;
    Game::FrontViewModel GetFront() const override;
};

class PrintingFreeCard : public RewardCard<Game::Printing> {
public:
    using RewardCard::RewardCard;
    Game::FrontViewModel GetFront() const override;
};

class ChestExpiryCard : public RewardCard<Game::ChestExpiry> {
public:
    using RewardCard::RewardCard;
    Game::FrontViewModel GetFront() const override;
};

}  // namespace Rewards
