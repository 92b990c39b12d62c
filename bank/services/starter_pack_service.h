/*
 * Gets starter pack state and configurations from the backend; its one field is the base address
 * that both requests extend, set in the constructor.
 */
#pragma once
#include "game/bank/starter_pack_service.h"

namespace Bank {

class StarterPackService : public Game::IStarterPackService {
public:
    StarterPackService();

    Engine::Task<StateResponse> GetPlayerState(Engine::CancellationToken token) override;
    Engine::Task<ConfigsResponse> GetStarterPackConfigs(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString STARTER_PACK_URL;
};

}  // namespace Bank
