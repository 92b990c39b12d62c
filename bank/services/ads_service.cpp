/*
 * Decides when a full-screen advert may be shown and asks the mediation service for it.
 * HookIntoEvents() restores the session count and listens for finished adverts and rewarded
 * videos; those counts, the cooldown and the remote configuration are what
 * showIntersitialConditions() checks on each request. An advert counts towards the cap, and starts
 * the cooldown, when it is reported done and not when it is requested.
 */
#include "bank/services/ads_service.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/device/preferences.h"
#include "engine/reactive/operators.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/remote/remote_json.h"
#include "server/models/ads.h"

namespace Bank {
namespace {

std::optional<InterstitialAdsConfig> GetIntersitialAdsConfig()
{
    const auto sent = Platform::readRemoteJson<Server::InterstitialAdsConfig>(Core::RemoteConfigKey::INTERSITIAL_ADS());
    // Without a placement list the whole configuration counts as absent, and the next request
    // reads it again.
    if (!sent || !sent->Placement)
        return std::nullopt;
    InterstitialAdsConfig config{sent->InterstitialEnabled,
                                 sent->InterstitialMinSession,
                                 sent->InterstitialMinLevel,
                                 sent->InterstitialMaxRvSession,
                                 sent->InterstitialPacing,
                                 sent->InterstitialSessionCap,
                                 {}};
    // The first entry of a repeated name is kept.
    for (const auto& placement : *sent->Placement) {
        if (!config.Placement.contains(placement.Name))
            config.Placement.insert(placement.Name, placement.InterstitialPurchasedEnabled);
    }
    return config;
}

}  // namespace

void AdsService::HookIntoEvents(Core::ServiceRegistry&)
{
    sessionCount = Engine::Preferences::instance().integer(SESSION_COUNT);
    Platform::AdMediationService::OnIntersitialAdDone().add({this, &AdsService::countInterstitial});
    Platform::AdSdk::Instance().RewardedRewarded.add({this, &AdsService::rewardedVideoDuringSessionWatched});

    // With ticks counted from 0, tick 14 is the first to pass, as 14 + 1 = 15. A launch that ends
    // sooner leaves the stored count alone.
    sessionClock = Engine::timer(TICK_INTERVAL).subscribe([this](qint64 tick) {
        if (tick + 1 < SESSION_COUNTED_TIME)
            return;
        Engine::Preferences::instance().setInteger(SESSION_COUNT, ++sessionCount);
        // Stops the clock, so one launch adds one session at most.
        sessionClock.clear();
    });
}

void AdsService::ShowIntersitial(const QString& placement, int userLevel)
{
    // The first load, or the one after the last advert, may have failed.
    const bool mayShow = !intersitialAdsConfig || intersitialAdsConfig->InterstitialEnabled;
    // Loads while the configuration is still unknown, but no longer once it says that adverts are
    // off.
    if (mayShow && !Platform::AdMediationService::IsInterstitialAvailable())
        Platform::AdMediationService::LoadIntersitial();
    // Read until it succeeds once, then kept for the life of the service.
    if (!intersitialAdsConfig)
        intersitialAdsConfig = GetIntersitialAdsConfig();
    if (intersitialAdsConfig)
        showIntersitialConditions(placement, userLevel);
}

bool AdsService::showIntersitialConditions(const QString& placementName, int userLevel)
{
    const InterstitialAdsConfig& config = *intersitialAdsConfig;
    // The first condition that holds is the one logged. Limits on videos and adverts refuse on
    // reaching them: a cap of 2 allows two finished adverts, and a cap of 0 none. The minimums
    // accept equality.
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
            Engine::Log::error("Failed  showing intersitial ad because of condition {0}", condition);
            return false;
        }
    }

    // An unlisted name still shows an advert, under the default placement; a listed but disabled
    // one shows none.
    if (!config.Placement.contains(placementName)) {
        Engine::Log::error("Wrong placment name {0} cannot show ads for this placement", placementName);
        Platform::AdMediationService::ShowIntersitial(Platform::AdMediationService::DEFAULT_INTERSITIAL);
        return true;
    }
    if (!config.Placement.value(placementName))
        return false;
    Platform::AdMediationService::ShowIntersitial(placementName);
    return true;
}

void AdsService::countInterstitial()
{
    ++intersitialWatched;
    // A new advert replaces the running cooldown. With a pacing of 30 it ends at tick 29; with 0
    // it still lasts until the first tick.
    cooldown = Engine::timer(TICK_INTERVAL).subscribe([this](qint64 tick) {
        if (!intersitialAdsConfig || tick + 1 >= intersitialAdsConfig->InterstitialPacing)
            cooldown.clear();
    });
}

}  // namespace Bank
