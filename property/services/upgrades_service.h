#pragma once
#include "game/property/upgrades_service.h"

namespace Services {

class UpgradesService : public IUpgradesService {
public:
    UpgradesService();
    void HookIntoEvents(Game&) override {}

    Engine::Task<CardsResponse> GetUpgradeCards(Engine::CancellationToken token) override;
    Engine::Task<UseCardResponse> PostUseFreeUpgradeCard(QString cardID, QString venueID, qint32 upgradeID,
                                                         Engine::CancellationToken token) override;

private:
    QString UPGRADES_URL;
};

}  // namespace Services
