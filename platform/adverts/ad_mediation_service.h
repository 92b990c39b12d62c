#pragma once
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "platform/adverts/ad_sdk.h"

#include <QString>
#include <QStringList>

#include <functional>
#include <map>

namespace Platform {

// Adverts by placement: a view that offers one adds the placement while it is shown, and hears under its name whether a
// video is ready. Every step of an advert's life is reported. Main thread only.
class AdMediationService {
public:
    static constexpr QLatin1String DEFAULT_REWARDED_VIDEO{"DefaultRewardedVideo"};
    static constexpr QLatin1String DEFAULT_OFFER_WALL{"DefaultOfferWall"};
    static constexpr QLatin1String AGENT_SPEED_UP{"AgentSpeedUp"};
    static constexpr QLatin1String DOUBLE_RENT{"DoubleRent"};
    static constexpr QLatin1String FREE_COINS{"FreeCoins"};
    static constexpr QLatin1String FREE_INFLUENCE{"FreeInfluence"};
    static constexpr QLatin1String FREE_BOOST{"FreeRevenueBoost"};
    static constexpr QLatin1String DOUBLE_LEVEL_REWARD{"DoubleLevelUp"};
    static constexpr QLatin1String DOUBLE_CHEST_REWARD{"DoubleChest"};
    static constexpr QLatin1String PAPERWORK_SPEED_UP{"PaperworkSpeedUp"};
    static constexpr QLatin1String INTER_PURCHASED{"Purchased"};
    static constexpr QLatin1String INTER_LEVEL_UP{"LevelUp"};
    static constexpr QLatin1String INTER_CHEST{"Chest"};
    static constexpr QLatin1String INTER_AGENT{"Agent"};
    static constexpr QLatin1String DEFAULT_INTERSITIAL{"DefaultInterstitial"};
    static constexpr QLatin1String BANNER_FORMAT{"banner"};
    static constexpr QLatin1String REWARDED_FORMAT{"rewarded"};
    static constexpr QLatin1String INTERSITIAL_FORMAT{"interstitial"};

    // By placement; an entry may hold several actions.
    static std::map<QString, Engine::Event<bool>>& OnRewardedAdReady();
    static std::map<QString, Engine::Event<>>& OnRewardedAdStarted();
    static Engine::Event<>& OnIntersitialAdDone();

    static void Configure(const QString& androidKey, const QString& iosKey);
    // Once; the callback is called every time.
    static void Init(const std::function<void()>& callback);
    static bool IsInitialized();
    static bool IsRewardedAdAvailable() { return AdSdk::Instance().IsRewardedReady(); }
    static bool IsInterstitialAvailable() { return AdSdk::Instance().IsInterstitialReady(); }
    static void AddCurrentPlacement(const QString& placement);
    static void RemoveCurrentPlacement(const QString& placement);
    static const QStringList& CurrentPlacements();
    // False, and nothing happens, when no video is ready. `pay` is called once the video was watched to its end, or
    // could not be shown.
    static bool ShowRewardedVideo(const QString& placement, std::function<void()> pay);
    // Between that and the video's first picture, or its failure.
    static const Engine::Property<bool>& IsRewardedBeginning();
    static void LoadIntersitial();
    static void ShowIntersitial(const QString& placement);
    static void LoadBanner();
    static void DestroyBanner() { AdSdk::Instance().DestroyBanner(); }
    static void SetPaused(bool paused) { AdSdk::Instance().SetPaused(paused); }
};

}  // namespace Platform
