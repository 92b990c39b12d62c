/*
 * Acts as an advert service: loads and shows wait for the answer of one FakeService and then raise
 * the matching events. A rewarded video is prepared at Initialize(), at each change of the fake's
 * manner and after each play, while interstitials and banners load only on request. The single
 * instance holds the readiness flags, the source that Close() cancels and the list of recent
 * requests.
 */
#include "platform/adverts/ad_sdk.h"

#include "engine/async/waits.h"
#include "engine/device/fake_service.h"
#include "engine/device/foreground.h"

namespace Platform {

namespace {

Engine::FakeService adverts("adverts");

constexpr double INTERSTITIAL_SECONDS = 3;
constexpr int KEPT_REQUESTS = 200;

bool isFailing() { return adverts.manner() == Engine::FakeService::Manner::Failing; }

}  // namespace

AdSdk& AdSdk::Instance()
{
    static AdSdk sdk;
    return sdk;
}

void AdSdk::Initialize(const QString& applicationKey)
{
    note(QStringLiteral("initialize ") + applicationKey);
    // A repeated call is still noted, but must not subscribe a second time, or each change of
    // manner would prepare the video twice.
    if (std::exchange(m_initialized, true))
        return;
    std::ignore = adverts.changes().subscribe([this](Engine::FakeService::Manner) { prepareRewarded(); });
    prepareRewarded();
}

void AdSdk::note(const QString& request)
{
    m_asked += request;
    // The 201st request pushes out the oldest, so the list stays at 200.
    if (m_asked.size() > KEPT_REQUESTS)
        m_asked.removeFirst();
}

void AdSdk::setRewardedReady(bool ready)
{
    // The flag changes before the event, so a listener that asks IsRewardedReady() sees the new
    // value. Setting the same value again raises nothing.
    if (std::exchange(m_rewardedReady, ready) != ready)
        RewardedAvailabilityChanged.raise(ready);
}

Engine::Task<> AdSdk::prepareRewarded()
{
    const bool done = co_await adverts.respond() == Engine::FakeService::Response::Done;
    // A service that only fails to show still has its video.
    setRewardedReady(done || isFailing());
}

void AdSdk::ShowRewarded(const QString& placement)
{
    note(QStringLiteral("showRewarded ") + placement);
    setRewardedReady(false);
    playRewarded();
}

Engine::Task<> AdSdk::playRewarded()
{
    if (co_await adverts.respond() != Engine::FakeService::Response::Done) {
        RewardedShowFailed.raise();
    } else {
        {
            // The sheet lives only in this block, so it is gone before RewardedClosed is raised.
            // Closing early skips the end and the reward, but not RewardedClosed.
            const Engine::Foreground::Sheet video(Qt::ApplicationSuspended);
            RewardedStarted.raise();
            reportImpression();
            // A fresh source for each advert, so that a Close() of an earlier one does not cut
            // this one short.
            m_playing = Engine::CancellationSource();
            if (co_await Engine::delay(VIDEO_SECONDS, m_playing.token())) {
                RewardedEnded.raise();
                RewardedRewarded.raise();
            }
        }
        RewardedClosed.raise();
    }
    prepareRewarded();
}

void AdSdk::LoadInterstitial()
{
    note(QStringLiteral("loadInterstitial"));
    if (m_initialized && !m_interstitialReady)
        prepareInterstitial();
}

Engine::Task<> AdSdk::prepareInterstitial()
{
    if (co_await adverts.respond() == Engine::FakeService::Response::Done) {
        m_interstitialReady = true;
        InterstitialReady.raise();
    } else {
        InterstitialLoadFailed.raise();
    }
}

void AdSdk::ShowInterstitial(const QString& placement)
{
    note(QStringLiteral("showInterstitial ") + placement);
    // The exchange runs first, so an attempt uses up the loaded interstitial even when the fake is
    // failing.
    if (!std::exchange(m_interstitialReady, false) || isFailing()) {
        InterstitialShowFailed.raise(QStringLiteral("509 no interstitial to show"));
        return;
    }
    playInterstitial();
}

Engine::Task<> AdSdk::playInterstitial()
{
    // Waiting a frame lets ShowInterstitial() return before the first event is raised.
    co_await Engine::nextFrame();
    {
        const Engine::Foreground::Sheet advert(Qt::ApplicationSuspended);
        InterstitialOpened.raise();
        InterstitialShown.raise();
        reportImpression();
        m_playing = Engine::CancellationSource();
        co_await Engine::delay(INTERSTITIAL_SECONDS, m_playing.token());
    }
    InterstitialClosed.raise();
}

void AdSdk::LoadBanner()
{
    note(QStringLiteral("loadBanner"));
    if (m_initialized)
        prepareBanner();
}

Engine::Task<> AdSdk::prepareBanner()
{
    m_banner = co_await adverts.respond() == Engine::FakeService::Response::Done;
    if (!m_banner) {
        BannerLoadFailed.raise();
        co_return;
    }
    BannerLoaded.raise();
    BannerPresented.raise();
}

void AdSdk::reportImpression()
{
    // Listeners get a reference to the public member, so one that works later has to take a copy.
    ImpressionReady.raise(impression);
    ImpressionSuccess.raise(impression);
}

void AdSdk::Forget()
{
    // Initialization is not undone: a later Initialize() is only noted. The flags are written
    // directly, so no availability event is raised.
    m_rewardedReady = m_interstitialReady = m_banner = m_paused = false;
    impression = {};
    m_asked.clear();
}

}  // namespace Platform
