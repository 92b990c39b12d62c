#pragma once
#include "game/bank/starter_pack_service.h"

namespace Services {

class StarterPackService : public IStarterPackService {
public:
    StarterPackService();

    Engine::Task<StateResponse> GetPlayerState(Engine::CancellationToken token) override;
    Engine::Task<ConfigsResponse> GetStarterPackConfigs(Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString STARTER_PACK_URL;
};

}  // namespace Services
