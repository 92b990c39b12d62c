#pragma once
#include "game/account/rate_us_service.h"

namespace Services {

class RateUsService : public IRateUsService, public Engine::Owner {
public:
    static constexpr QLatin1String MK_ACTION_RATEUS{"rateus"};

    bool IsRateUsAvailable(int currentPlayerLevel) override;
    Engine::Replay<bool>& IsRateUsAwaiting() override { return isRateUsAwaiting; }
    void HookIntoEvents(Game&) override;

private:
    void HandleCloudMessage(const PushMessages::MessageData& message);
    Engine::Replay<bool> isRateUsAwaiting;
    std::optional<Server::Models::RateUsConfig> rateUsConfig;  // read once, then held
};

}  // namespace Services
