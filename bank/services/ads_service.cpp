#include "bank/services/ads_service.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/device/preferences.h"
#include "engine/reactive/operators.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/remote/remote_json.h"
#include "server/models/ads.h"

namespace Services {
namespace {

std::optional<Models::Ads::IntersitialAdsConfig> GetIntersitialAdsConfig()
{
    const auto sent =
        readRemoteJson<Server::Models::Ads::IntersitialAdsConfig>(Config::RemoteConfigKey::INTERSITIAL_ADS());
    if (!sent || !sent->Placement)
        return std::nullopt;
    Models::Ads::IntersitialAdsConfig config{sent->InterstitialEnabled,
                                             sent->InterstitialMinSession,
                                             sent->InterstitialMinLevel,
                                             sent->InterstitialMaxRvSession,
                                             sent->InterstitialPacing,
                                             sent->InterstitialSessionCap,
                                             {}};
    for (const auto& placement : *sent->Placement) {
        if (!config.Placement.contains(placement.Name))
            config.Placement.insert(placement.Name, placement.InterstitialPurchasedEnabled);
    }
    return config;
}

}  // namespace

void AdsService::HookIntoEvents(Game&)
{
    sessionCount = Engine::Preferences::instance().integer(SESSION_COUNT);
    AdMediationService::OnIntersitialAdDone().add({this, &AdsService::IntersitialWatched});
    AdSdk::instance().RewardedRewarded.add({this, &AdsService::RewardedVideoDuringSessionWatched});

    sessionClock = Engine::timer(TICK_INTERVAL).subscribe([this](qint64 tick) {
        if (tick + 1 < SESSION_COUNTED_TIME)
            return;
        Engine::Preferences::instance().setInteger(SESSION_COUNT, ++sessionCount);
        sessionClock.clear();
    });
}

void AdsService::ShowIntersitial(const QString& placement, int userLevel)
{
    if (!intersitialAdsConfig) {
        if (!AdMediationService::IsInterstitialAvailable())
            AdMediationService::LoadIntersitial();
        intersitialAdsConfig = GetIntersitialAdsConfig();
    }
    if (intersitialAdsConfig)
        ShowIntersitialConditions(placement, userLevel);
}

bool AdsService::ShowIntersitialConditions(const QString& placementName, int userLevel)
{
    const Models::Ads::IntersitialAdsConfig& config = *intersitialAdsConfig;
    const std::pair<bool, const char*> refusals[] = {
        {!config.InterstitialEnabled, "intersitial enbaled"},
        {rewardedWatched >= config.InterstitialMaxRvSession, "rv session"},
        {sessionCount < config.InterstitialMinSession, "session count"},
        {userLevel < config.InterstitialMinLevel, "min level"},
        {intersitialWatched >= config.InterstitialSessionCap, "session cap"},
        {cooldown.isActive(), "cooldown"},
    };
    for (const auto& [isRefused, condition] : refusals) {
        if (isRefused) {
            Engine::Log::error(QStringLiteral("Failed  showing intersitial ad because of condition {0}"), condition);
            return false;
        }
    }

    if (!config.Placement.contains(placementName)) {
        Engine::Log::error(QStringLiteral("Wrong placment name {0} cannot show ads for this placement"), placementName);
        AdMediationService::ShowIntersitial(AdMediationService::DEFAULT_INTERSITIAL);
        return true;
    }
    if (!config.Placement.value(placementName))
        return false;
    AdMediationService::ShowIntersitial(placementName);
    return true;
}

void AdsService::IntersitialWatched()
{
    ++intersitialWatched;
    cooldown = Engine::timer(TICK_INTERVAL).subscribe([this](qint64 tick) {
        if (!intersitialAdsConfig || tick + 1 >= intersitialAdsConfig->InterstitialPacing)
            cooldown.clear();
    });
}

}  // namespace Services
