#pragma once
#include "core/balance/balance_config.h"
#include "core/cache/object_cache.h"
#include "core/services/service.h"
#include "core/utils/retry.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "server/response/service_response.h"

namespace Core {

using BalanceConfig = std::shared_ptr<const Config>;
using BalanceResponse = Server::HttpResponseWithContent<BalanceConfig>;

// The game's balance: fetched when somebody asks, published to everybody, and answered from memory, which is renewed
// behind an answer that is older than an hour. Its pictures come in later. One fetch runs at a time, for all who ask
// meanwhile. A failure takes nothing away and is followed by further fetches: whoever waits need not ask.
class IConfigsService : public virtual IService {
public:
    // Nothing until the first successful fetch.
    virtual Engine::Property<BalanceConfig>& Configs() = 0;
    virtual Engine::Task<BalanceResponse> GetConfigs(Engine::CancellationToken token) = 0;
    // The next call asks the backend.
    virtual void ForgetConfigs() = 0;
};

class ConfigsService : public IConfigsService {
public:
    static constexpr int CONFIGS_RESPONSE_CACHE_TTL_HOURS = 1;

    ConfigsService();
    Engine::Property<BalanceConfig>& Configs() override { return configs; }
    Engine::Task<BalanceResponse> GetConfigs(Engine::CancellationToken token) override;
    void ForgetConfigs() override
    {
        cache.ExpireCacheData(CONFIG_URL);
        lastFetch = {};
    }
    void HookIntoEvents(ServiceRegistry&) override {}

private:
    Engine::Task<BalanceResponse> fetch();
    Engine::Task<BalanceResponse> fetchOnce();
    Engine::Task<bool> renew();

    QString CONFIG_URL;
    Engine::Task<BalanceResponse> lastFetch;
    Retry missingConfigs;
    ObjectCache cache;
    Engine::Property<BalanceConfig> configs{BalanceConfig()};
};

}  // namespace Core
