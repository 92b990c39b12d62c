#pragma once
#include "game/account/rate_us_service.h"
#include "server/models/remote_config.h"

namespace Account {

class RateUsService : public Game::IRateUsService, public Engine::Owner {
public:
    static constexpr QLatin1String MK_ACTION_RATEUS{"rateus"};

    bool IsRateUsAvailable(int currentPlayerLevel) override;
    Engine::Replay<bool>& IsRateUsAwaiting() override { return isRateUsAwaiting; }
    void HookIntoEvents(Core::ServiceRegistry&) override;

private:
    void handleCloudMessage(const Core::PushMessages::MessageData& message);
    Engine::Replay<bool> isRateUsAwaiting;
    std::optional<Server::RateUsConfig> rateUsConfig;  // read once, then held
};

}  // namespace Account
