/*
 * Fetches the balance, publishes it through configs and renews it when it has grown old.
 * GetConfigs answers from the published value if it can, or else waits for fetchOnce, which lets
 * callers share the running fetch. fetch converts and checks the answer, takes over pictures
 * already loaded, then publishes and starts loadPictures, which publishes a second, completed
 * copy. Failed or outdated states are handed to missingConfigs, which is given renew to run.
 */
#include "core/balance/configs_service.h"

#include "core/balance/balance_transformations.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/text/logging.h"
#include "server/config/server_connection_config.h"
#include "server/models/configs.h"
#include "server/request/request_scheduler.h"

#include <QUrl>

namespace Core {
namespace {

using CachedConfig = CacheData<BalanceResponse>;

// Calls f with every entry that may have a picture, in the order in which the pictures are asked for. An empty address
// means none.
void forEachPicture(Config& config, const std::function<void(const QString& address, Engine::Texture& icon)>& f)
{
    // Reads the three sections without a check, so they must be present; isUsable makes sure of
    // that before a configuration is published.
    for (auto& achievement : config.Achievements->Id)
        f(achievement.IconUrl, achievement.Icon);
    for (auto& activity : config.Activities->Id)
        f(activity.IconUrl, activity.Icon);
    for (auto& upgrade : config.Upgrades->ID)
        f(upgrade.IconUrl, upgrade.Icon);
}

bool isUsable(Config& config)
{
    if (!config.Achievements || !config.Activities || !config.Upgrades)
        return false;
    bool hasAddresses = true;
    forEachPicture(config, [&](const QString& address, Engine::Texture&) {
        // An empty address passes, as it means no picture; "icons/a.png" is relative and is
        // refused. The walk goes on after a bad address, so the log names them all.
        if (const QUrl url(address); !address.isEmpty() && (!url.isValid() || url.isRelative())) {
            Engine::Log::error("Failed to parse Config: '{0}' is no address of a picture", address);
            hasAddresses = false;
        }
    });
    return hasAddresses;
}

// Publishes the balance once more with those that it lacks, unless a newer one has come meanwhile.
Engine::Task<> loadPictures(BalanceConfig balance)
{
    // Works on a copy, because the published object is const and others may be reading it.
    Config config = *balance;
    std::vector<Server::HttpRequestPtr> pictures;
    forEachPicture(config, [&](const QString& address, const Engine::Texture& icon) {
        if (icon.isNull() && !address.isEmpty())
            pictures.push_back(GameSession::ServerConnection->CreateGetImage(address, {}));
    });
    if (pictures.empty())
        co_return;
    const auto icons = co_await Server::RequestScheduler::ScheduleInQueueAsync<Engine::Texture>(pictures);
    // Looked up only after the wait, since the game may have ended meanwhile.
    auto* const service = GameSession::Game ? GameSession::Game->FindService<IConfigsService>() : nullptr;
    // Compares pointers, not contents: another published object, even an equal one, makes this one
    // outdated.
    if (!service || service->Configs().value() != balance)
        co_return;
    forEachPicture(config, [&](const QString& address, Engine::Texture& icon) {
        if (icon.isNull())
            icon = icons.value(address);
    });
    service->Configs().set(std::make_shared<const Config>(std::move(config)));
}

}  // namespace

ConfigsService::ConfigsService() : cache(20, Engine::TimeSpan::fromHours(CONFIGS_RESPONSE_CACHE_TTL_HOURS))
{
    // Read once, at construction, so GameSession::Configuration must exist before the service
    // does.
    if (const auto* const config = GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>())
        CONFIG_URL = config->CONFIGS_URL;
}

Engine::Task<BalanceResponse> ConfigsService::fetchOnce()
{
    // A fetch that is still running is handed out again; a finished one is replaced. Three callers
    // during one fetch cause one request.
    if (!lastFetch.isValid() || lastFetch.isDone())
        lastFetch = fetch();
    return lastFetch;
}

Engine::Task<bool> ConfigsService::renew()
{
    // The cache is asked first, so no request goes out if somebody else's fetch has succeeded in
    // the meantime.
    co_return cache.GetFromCache<CachedConfig>(CONFIG_URL) || (co_await fetchOnce()).Content;
}

Engine::Task<BalanceResponse> ConfigsService::GetConfigs(Engine::CancellationToken)
{
    // Whoever had it forgotten wants the backend's word.
    if (configs.value() && lastFetch.isValid()) {
        // An expired entry does not delay the caller: the renewal starts on the side and the known
        // balance is returned at once. After ForgetConfigs lastFetch is invalid, so this branch is
        // skipped even though a balance is still published.
        if (!cache.GetFromCache<CachedConfig>(CONFIG_URL))
            missingConfigs.Start([this] { return renew(); });
        BalanceResponse known;
        known.SetContent(configs.value());
        co_return known;
    }
    const BalanceResponse response = co_await fetchOnce();
    if (!response.Content)
        missingConfigs.Start([this] { return renew(); });
    co_return response;
}

Engine::Task<BalanceResponse> ConfigsService::fetch()
{
    using Answer = Server::Configs::Config;
    const QString address = CONFIG_URL;
    const auto response = co_await GameSession::ServerConnection->CreateGet<Answer>(address, {})->Send();
    BalanceResponse result(*response);
    const auto* const answer = Server::parsed<Answer>(*response);
    if (!result.HasNoErrors()) {
        result.SetError(Server::CallError::Unspecified, answer ? answer->Error : std::nullopt);
        co_return result;
    }
    const std::shared_ptr<Config> content = ModelTransformations::ToConfig(answer ? answer->Content : std::nullopt);
    // Nothing of use to anybody: neither kept nor published, so that the next call asks again.
    if (!content || !isUsable(*content)) {
        result.IsContentParsingError = true;
        co_return result;
    }
    // Shares the object with content, so the pictures filled in below appear in this response too.
    result.SetContent(content);

    // Pictures are carried over by address, so loadPictures asks only for addresses that are new
    // or had no picture before.
    if (configs.value()) {
        Config before = *configs.value();
        QHash<QString, Engine::Texture> known;
        forEachPicture(before, [&](const QString& picture, const Engine::Texture& icon) { known[picture] = icon; });
        forEachPicture(*content, [&](const QString& picture, Engine::Texture& icon) { icon = known.value(picture); });
    }

    if (!content->FeatureSetVersion)
        Engine::Log::error("Failed to check an app version compatibility due to FeatureSetVersion is null");
    // Without a FeatureSetVersion the stored minimum goes back to 0 and does not keep an older
    // value.
    SettingsKey::MINIMUM_VERSION.SetValue(content->FeatureSetVersion ? content->FeatureSetVersion->MinVersion : 0);
    // Serves as a mark of freshness: GetConfigs and renew only ask whether the entry is there, and
    // GetConfigs hands out what configs holds, which may have gained pictures since.
    cache.PutIntoCache(address, std::make_shared<CachedConfig>(result));
    configs.set(content);
    // Has to follow configs.set, because loadPictures gives up when the published balance is not
    // the one it was given. It is not awaited, so the answer does not wait for pictures.
    loadPictures(content);
    co_return result;
}

}  // namespace Core
