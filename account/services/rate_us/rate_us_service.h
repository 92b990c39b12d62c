#pragma once
#include "push_messages.h"
#include "server/models/remote_config.h"
#include "service.h"
#include "stream.h"

#include <optional>

namespace Services {

// Decides when the player may be asked for a store rating: once at each chosen level, and never again after a rating.
class IRateUsService : public virtual IService, public ILocationProvider {
public:
    virtual bool IsRateUsAvailable(int currentPlayerLevel) = 0;
    // True when a push message asked for the request; the map publishes false once it has handled it.
    virtual Engine::Replay<bool>& IsRateUsAwaiting() = 0;
};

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
