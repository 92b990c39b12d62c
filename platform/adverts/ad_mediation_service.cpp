/*
 * Turns the events of the one AdSdk into calls to registered listeners and into analytics events.
 * Init() subscribes once and starts the SDK with a key from Configure(), which therefore has to
 * come first. ShowRewardedVideo() puts the placement and the pay callback into one shared State,
 * and the SDK's later events read them back from there, since they bring no placement of their
 * own. Availability is passed to the placements that were added as current, a start only to the
 * placement being shown. Closing an interstitial requests the next one.
 */
#include "platform/adverts/ad_mediation_service.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/async/main_loop.h"
#include "engine/async/waits.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "platform/adverts/ad_revenue.h"
#include "platform/analytics/analytics_logger.h"

namespace Platform {

using Events = AnalyticsLogger::Events;
using Params = AnalyticsLogger::EventParams;

namespace {

struct State {
    bool isInitialized = false;
    QString androidKey;
    QString iosKey;
    QStringList currentPlacements;
    QString currentPlacement;
    // Taken out by pay() when it is called; the next ShowRewardedVideo() replaces one that is
    // still waiting.
    std::function<void()> pay;  // for the video of currentPlacement
    Engine::Property<bool> isBeginning{false};
    Engine::CancellationSource beginning;
    // The placement last passed to ShowIntersitial(). Requests and load events report it as well,
    // so those that come before the first show carry this initial value.
    QString currentIntersitialPlacement = QStringLiteral("");
};

State& state()
{
    static State all;
    return all;
}

// Null while there is no game session. playerLevel() and playerId() check for that and report
// nullopt, so adverts can be logged before a game exists.
Core::ICurrentPlayer* player()
{
    return Core::GameSession::Game ? Core::GameSession::Game->FindService<Core::ICurrentPlayer>() : nullptr;
}

AnalyticsValue playerLevel()
{
    const auto* const current = player();
    return current ? AnalyticsValue(current->CurrentPlayerLevel()) : AnalyticsValue(std::nullopt);
}

AnalyticsValue playerId()
{
    const auto* const current = player();
    return current ? AnalyticsValue(current->CurrentPlayerID()) : AnalyticsValue(std::nullopt);
}

// Raises the entry of the placement; false when nobody registered one.
template <class... A>
bool raise(std::map<QString, Engine::Event<A...>>& registry, const QString& placement, A... arguments)
{
    // A lookup with find() adds nothing, whereas operator[] would leave an entry in the registry
    // for each placement asked about.
    const auto entry = registry.find(placement);
    if (placement.isEmpty() || entry == registry.end() || entry->second.isEmpty())
        return false;
    entry->second.raise(arguments...);
    return true;
}

void availabilityChanged(bool available)
{
    // A copy, because a listener may add or remove placements while it is called, which would
    // disturb a loop over the shared list.
    const QStringList placements = state().currentPlacements;
    for (const QString& placement : placements) {
        // A placement without a listener is not logged: with FreeCoins and DoubleRent current and
        // actions under FreeCoins alone, one event goes out, not two.
        if (!raise(AdMediationService::OnRewardedAdReady(), placement, available))
            continue;
        AnalyticsLogger::Parameters parameters{{Params::AD_PLAYER_LEVEL, playerLevel()}};
        if (available)
            parameters.emplaceBack(Params::ID, playerId());
        AnalyticsLogger::LogEvent(available ? Events::AD_LOADED : Events::AD_FAILED_TO_LOAD, parameters);
    }
}

void logPlacement(QLatin1String event)
{
    AnalyticsLogger::LogEvent(event, {{Params::PLACEMENT, state().currentPlacement}});
}

void pay(QLatin1String event)
{
    // The callback is taken out of the state before it runs. A second reward or failure for the
    // same video then finds nothing to pay, and a callback that shows another video can store its
    // own.
    if (const auto payOnce = std::exchange(state().pay, nullptr)) {
        payOnce();
        logPlacement(event);
    }
}

// An advert service that tells nothing must not hold up for good what waits for the video.
Engine::Task<> begin()
{
    constexpr double LONGEST_WAIT = 30;  // seconds
    // Ends the wait of an earlier video. Without this, a video begun at 0 s would clear the flag
    // at 30 s even if a second one had begun at 20 s, only 10 s into that one's wait. A cancelled
    // delay yields false, so the replaced wait leaves the flag alone.
    state().beginning.cancel();
    state().beginning = Engine::CancellationSource();
    state().isBeginning = true;
    if (co_await Engine::delay(LONGEST_WAIT, state().beginning.token()))
        state().isBeginning = false;
}

// Load events carry the format, display events do not; the player's id is added only for a
// successful load.
void logInterstitial(QLatin1String event, bool withFormat, bool withId = false)
{
    AnalyticsLogger::Parameters parameters;
    if (withFormat)
        parameters.emplaceBack(Params::AD_FORMAT, AdMediationService::INTERSITIAL_FORMAT);
    parameters.emplaceBack(Params::PLACEMENT, state().currentIntersitialPlacement);
    parameters.emplaceBack(Params::AD_PLAYER_LEVEL, playerLevel());
    if (withId)
        parameters.emplaceBack(Params::ID, playerId());
    AnalyticsLogger::LogEvent(event, parameters);
}

void logBanner(QLatin1String event, bool withId = false)
{
    AnalyticsLogger::Parameters parameters{{Params::AD_FORMAT, AdMediationService::BANNER_FORMAT},
                                           {Params::AD_PLAYER_LEVEL, playerLevel()}};
    if (withId)
        parameters.emplaceBack(Params::ID, playerId());
    AnalyticsLogger::LogEvent(event, parameters);
}

void listen(AdSdk& sdk)
{
    using Action = Engine::Action<>;
    sdk.ImpressionReady.add(Engine::Action<const AdSdk::Impression&>([](const AdSdk::Impression& impression) {
        // The impression is captured by value because the posted action runs later, when the
        // reference given to this listener may no longer be valid.
        Engine::MainLoop::instance().post([impression] { AdRevenue::LogImpression(impression); });
    }));
    sdk.RewardedAvailabilityChanged.add(Engine::Action<bool>(availabilityChanged));
    sdk.RewardedStarted.add(Action([] {
        state().isBeginning = false;
        if (raise(AdMediationService::OnRewardedAdStarted(), state().currentPlacement))
            logPlacement(Events::AD_STARTED);
    }));
    sdk.RewardedEnded.add(Action([] {
        AnalyticsLogger::LogEvent(Events::REWARDED_VIDEO_COMPLETED, {{Params::PLACEMENT, state().currentPlacement},
                                                                     {Params::AD_PLAYER_LEVEL, playerLevel()}});
    }));
    sdk.RewardedRewarded.add(Action([] { pay(Events::AD_REWARDED); }));
    sdk.RewardedShowFailed.add(Action([] {
        state().isBeginning = false;
        pay(Events::AD_FAILED);
    }));
    sdk.RewardedClosed.add(Action([] {
        state().isBeginning = false;  // its start may never have been told
        if (!state().currentPlacement.isEmpty())
            logPlacement(Events::AD_FINISHED);
    }));
    sdk.BannerLoaded.add(Action([] { logBanner(Events::AD_LOADED, true); }));
    sdk.BannerLoadFailed.add(Action([] { logBanner(Events::AD_FAILED_TO_LOAD); }));
    sdk.BannerPresented.add(Action([] {
        AnalyticsLogger::LogEvent(Events::BANNER_DISPLAYED, {{Params::AD_PLAYER_LEVEL, playerLevel()}});
    }));
    sdk.InterstitialReady.add(Action([] { logInterstitial(Events::AD_LOADED, true, true); }));
    sdk.InterstitialLoadFailed.add(Action([] { logInterstitial(Events::AD_FAILED_TO_LOAD, true); }));
    sdk.InterstitialShown.add(Action([] { logInterstitial(Events::INTERSTITIAL_DISPLAYED, false); }));
    sdk.InterstitialOpened.add(Action([] { logInterstitial(Events::INTERSTITIAL_DISPLAYED, false); }));
    sdk.InterstitialShowFailed.add(
        Engine::Action<const QString&>([](const QString& reason) { Engine::Log::error("{0}", reason); }));
    sdk.InterstitialClosed.add(Action([] {
        AdMediationService::OnIntersitialAdDone().raise();
        AdMediationService::LoadIntersitial();
    }));
    sdk.ImpressionSuccess.add(Engine::Action<const AdSdk::Impression&>([](const AdSdk::Impression& impression) {
        AdRevenue::ReportToAttribution(impression, state().currentPlacement);
    }));
}

}  // namespace

std::map<QString, Engine::Event<bool>>& AdMediationService::OnRewardedAdReady()
{
    static std::map<QString, Engine::Event<bool>> registry;
    return registry;
}

std::map<QString, Engine::Event<>>& AdMediationService::OnRewardedAdStarted()
{
    static std::map<QString, Engine::Event<>> registry;
    return registry;
}

Engine::Event<>& AdMediationService::OnIntersitialAdDone()
{
    static Engine::Event<> event;
    return event;
}

void AdMediationService::Configure(const QString& androidKey, const QString& iosKey)
{
    state().androidKey = androidKey;
    state().iosKey = iosKey;
}

void AdMediationService::Init(const std::function<void()>& callback)
{
    if (!std::exchange(state().isInitialized, true)) {
        AdSdk& sdk = AdSdk::Instance();
        // Listening has to come before Initialize(): the SDK may report availability from then on,
        // and an event raised earlier would be lost.
        listen(sdk);
        // On a desktop the fake needs no key.
        sdk.Initialize(Engine::Platform::instance().isIos() ? state().iosKey : state().androidKey);
        sdk.ValidateIntegration();
    }
    if (callback)
        callback();
}

bool AdMediationService::IsInitialized() { return state().isInitialized; }

const QStringList& AdMediationService::CurrentPlacements() { return state().currentPlacements; }

void AdMediationService::AddCurrentPlacement(const QString& placement)
{
    // Placements are kept unique, so a single RemoveCurrentPlacement() takes one out however often
    // it was added. Two views that share a placement share that one entry.
    if (state().currentPlacements.contains(placement))
        Engine::Log::info("{0} is already added ad placement!", placement);
    else
        state().currentPlacements += placement;
}

void AdMediationService::RemoveCurrentPlacement(const QString& placement)
{
    if (!state().currentPlacements.removeOne(placement))
        Engine::Log::info("{0} is not added to placements!", placement);
}

bool AdMediationService::ShowRewardedVideo(const QString& placement, std::function<void()> pay)
{
    if (!IsRewardedAdAvailable()) {
        Engine::Log::warning("Trying to show AD, but it isn't available");
        return false;
    }
    // The state is filled before the SDK is asked, since its events read the placement and the
    // callback. begin() also has to run first: if a start or a failure were told from within
    // ShowRewarded(), a later begin() would raise the flag again and hold it for up to 30 seconds.
    state().currentPlacement = placement;
    state().pay = std::move(pay);
    begin();
    AdSdk::Instance().ShowRewarded(placement);
    return true;
}

const Engine::Property<bool>& AdMediationService::IsRewardedBeginning() { return state().isBeginning; }

void AdMediationService::LoadIntersitial()
{
    AnalyticsLogger::LogEvent(Events::AD_REQUESTED, {{Params::PLACEMENT, state().currentIntersitialPlacement},
                                                     {Params::AD_FORMAT, INTERSITIAL_FORMAT},
                                                     {Params::AD_PLAYER_LEVEL, playerLevel()}});
    AdSdk::Instance().LoadInterstitial();
}

void AdMediationService::ShowIntersitial(const QString& placement)
{
    state().currentIntersitialPlacement = placement;
    AdSdk::Instance().ShowInterstitial(placement);
}

void AdMediationService::LoadBanner()
{
    logBanner(Events::AD_REQUESTED);
    AdSdk::Instance().LoadBanner();
}

}  // namespace Platform
