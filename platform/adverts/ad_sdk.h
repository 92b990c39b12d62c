#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/reactive/event.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Platform {

// The advert service of the phone. Calls before Initialize() do no harm: nothing is ready then.
//
// The fake plays an advert to its end, unless it is closed before: then a rewarded video earns nothing. `sdk
// adverts late 5` makes loading slow, `fail` makes loading and showing fail, `absent` leaves it without any advert.
class AdSdk {
public:
    struct Impression {
        QString AdUnit;
        QString Country;
        QString AdNetwork;
        QString InstanceName;
        std::optional<double> Revenue;
        std::optional<double> LifetimeRevenue;
    };
    static constexpr double VIDEO_SECONDS = 5;

    static AdSdk& Instance();

    void Initialize(const QString& applicationKey);
    void ValidateIntegration() { note(QStringLiteral("validateIntegration")); }
    bool IsRewardedReady() const { return m_rewardedReady; }
    bool IsInterstitialReady() const { return m_interstitialReady; }
    void ShowRewarded(const QString& placement);
    void LoadInterstitial();
    void ShowInterstitial(const QString& placement);
    // What the player does with the advert that plays.
    void Close() { m_playing.cancel(); }
    void LoadBanner();
    void DestroyBanner() { m_banner = false; }
    void SetPaused(bool paused) { m_paused = paused; }
    bool IsPaused() const { return m_paused; }

    // What it reports.
    Engine::Event<bool> RewardedAvailabilityChanged;
    Engine::Event<> RewardedStarted, RewardedEnded, RewardedRewarded, RewardedShowFailed, RewardedClosed;
    Engine::Event<> InterstitialReady, InterstitialLoadFailed, InterstitialOpened, InterstitialShown,
        InterstitialClosed;
    Engine::Event<const QString&> InterstitialShowFailed;
    Engine::Event<> BannerLoaded, BannerLoadFailed, BannerPresented;
    Engine::Event<const Impression&> ImpressionReady, ImpressionSuccess;

    // Of the next adverts.
    Impression impression;
    // What it was asked to do, the latest last: "showRewarded FreeCoins".
    const QStringList& Asked() const { return m_asked; }
    void Forget();

private:
    Engine::Task<> prepareRewarded();
    Engine::Task<> playRewarded();
    Engine::Task<> prepareInterstitial();
    Engine::Task<> playInterstitial();
    Engine::Task<> prepareBanner();
    void setRewardedReady(bool ready);
    void reportImpression();
    void note(const QString& request);

    QStringList m_asked;
    Engine::CancellationSource m_playing;
    bool m_initialized = false;
    bool m_rewardedReady = false;
    bool m_interstitialReady = false;
    bool m_banner = false;
    bool m_paused = false;
};

}  // namespace Platform
