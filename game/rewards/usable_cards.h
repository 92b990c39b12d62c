#pragma once

#include "game/rewards/card.h"

// The cards of the inventory. Where a card leads the player is navigation, so the factory hands that in.
namespace Game {

class UsableCardModel : public Card, public IUsable, public IExpirable {
public:
    UsableCardModel(const QString& id, UsableDataPtr data, std::function<void()> use)
        : Card(id, data->Type()), m_data(std::move(data)), m_use(std::move(use))
    {
    }

    Server::CardType Type() const override { return m_data->Type(); }
    Engine::DateTime Expiration() const override { return m_data->ExpiresAt; }
    UsableDataPtr Data() const override { return m_data; }
    void Use() override { m_use(); }

private:
    UsableDataPtr m_data;
    std::function<void()> m_use;
};

class UpgradeFreeCard : public UsableCardModel {
public:
    using UsableCardModel::UsableCardModel;
    FrontViewModel GetFront() const override;
};

class PrintingFreeCard : public UsableCardModel {
public:
    using UsableCardModel::UsableCardModel;
    FrontViewModel GetFront() const override;
    // Printed with each use.
    qint64 Shares() const;
};

class AgentFreeCard : public UsableCardModel {
public:
    using UsableCardModel::UsableCardModel;
    FrontViewModel GetFront() const override;
};

}  // namespace Game

// What cards of these kinds say, as rewards and in the inventory alike.
namespace Game::Fronts {

FrontViewModel travels(qint32 travels);
FrontViewModel upgrades(qint32 upgrades);
FrontViewModel printing(qint32 uses, qint64 shares);

}  // namespace Game::Fronts
