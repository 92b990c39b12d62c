/*
 * Declares the service that lists free upgrade cards and spends them; it keeps only the base
 * address, so the cards are asked for anew through GetUpgradeCards.
 */
#pragma once
#include "game/property/upgrades_service.h"

namespace Property {

class UpgradesService : public Game::IUpgradesService {
public:
    UpgradesService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Task<CardsResponse> GetUpgradeCards(Engine::CancellationToken token) override;
    Engine::Task<UseCardResponse> PostUseFreeUpgradeCard(QString cardID, QString venueID, qint32 upgradeID,
                                                         Engine::CancellationToken token) override;

private:
    QString UPGRADES_URL;
};

}  // namespace Property
