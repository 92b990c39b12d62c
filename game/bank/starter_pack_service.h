#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/bank/starter_packs.h"
#include "server/response/service_response.h"

namespace Game {

// What starter packs hold, and whether the player may still buy one. IAPStarterPackService knows which are on sale.
class IStarterPackService : public virtual Core::IService {
public:
    using StateResponse = Server::HttpResponseWithContent<PlayerState>;
    using ConfigsResponse = Server::HttpResponseWithContent<QList<StarterPackConfig>>;

    virtual Engine::Task<StateResponse> GetPlayerState(Engine::CancellationToken token) = 0;
    virtual Engine::Task<ConfigsResponse> GetStarterPackConfigs(Engine::CancellationToken token) = 0;
};

}  // namespace Game
