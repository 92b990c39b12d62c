#pragma once

#include "game/rewards/card.h"
#include "game/rewards/chest.h"

// What the cards of a chest turn out to be.
namespace Inventory::Models::Rewards {

template <class TReward>
class RewardCard : public Card {
public:
    RewardCard(const QString& id, const TReward& data) : Card(id, data.Type), Data(data) {}

    Config::CardType Type() const override { return Data.Type; }

    const TReward Data;
};

class CurrencyCard : public RewardCard<::Models::Chests::Rewards::Currency>, public ICollectable, public IAnimatable {
public:
    using RewardCard::RewardCard;
    Engine::Task<> Collect() override;
};

class CoinCard : public CurrencyCard {
public:
    using CurrencyCard::CurrencyCard;
    FrontViewModel GetFront() const override;
};

class CashCard : public CurrencyCard {
public:
    using CurrencyCard::CurrencyCard;
    FrontViewModel GetFront() const override;
};

class InfluenceCard : public CurrencyCard {
public:
    using CurrencyCard::CurrencyCard;
    FrontViewModel GetFront() const override;
};

class AgentFreeCard : public RewardCard<::Models::Chests::Rewards::AgentInstantTravel> {
public:
    using RewardCard::RewardCard;
    FrontViewModel GetFront() const override;
};

class UpgradeFreeCard : public RewardCard<::Models::Chests::Rewards::FreeUpgrade> {
public:
    using RewardCard::RewardCard;
    FrontViewModel GetFront() const override;
};

class PrintingFreeCard : public RewardCard<::Models::Chests::Rewards::Printing> {
public:
    using RewardCard::RewardCard;
    FrontViewModel GetFront() const override;
};

class ChestExpiryCard : public RewardCard<::Models::Chests::Rewards::ChestExpiry> {
public:
    using RewardCard::RewardCard;
    FrontViewModel GetFront() const override;
};

}  // namespace Inventory::Models::Rewards
