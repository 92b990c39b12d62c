#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/bank/starter_packs.h"
#include "server/response/service_response.h"

namespace Services {

// What starter packs hold, and whether the player may still buy one. IAPStarterPackService knows which are on sale.
class IStarterPackService : public virtual IService {
public:
    using StateResponse = HttpResponseWithContent<Models::StarterPacks::PlayerState>;
    using ConfigsResponse = HttpResponseWithContent<QList<Models::StarterPacks::StarterPackConfig>>;

    virtual Engine::Task<StateResponse> GetPlayerState(Engine::CancellationToken token) = 0;
    virtual Engine::Task<ConfigsResponse> GetStarterPackConfigs(Engine::CancellationToken token) = 0;
};

}  // namespace Services
