#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/property/upgrade_card.h"
#include "server/response/service_response.h"

namespace Game {

// The cards that pay for an upgrade of an owned venue.
class IUpgradesService : public virtual Core::IService {
public:
    using CardsResponse = Server::HttpResponseWithContent<QList<UpgradeCard>>;
    using UseCardResponse = Server::HttpResponse<>;

    virtual Engine::Task<CardsResponse> GetUpgradeCards(Engine::CancellationToken token) = 0;
    // Has refreshed the balance and the inventory's cards when it returns, but not the portfolio.
    virtual Engine::Task<UseCardResponse> PostUseFreeUpgradeCard(QString cardID, QString venueID, qint32 upgradeID,
                                                                 Engine::CancellationToken token) = 0;
};

}  // namespace Game
