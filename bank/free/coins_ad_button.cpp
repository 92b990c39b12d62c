/*
 * Binds a button to one placement for rewarded videos and keeps it in step with them. Initialize
 * adds three handlers under currentPlacement, and onDestroyed takes them away again. waitForAd
 * looks for a video with a timer, and showState works out the button and its label from isOffered,
 * isPlaying and that timer. A press starts a video; when it is done or has failed, OnAdFinished is
 * raised and the wait begins anew.
 */
#include "bank/free/coins_ad_button.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Bank {

void CoinsAdButton::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &CoinsAdButton::showAd});
}

void CoinsAdButton::onDestroyed()
{
    if (IsInitialized()) {
        // The own handlers go first, so that the test for emptiness below sees just those of other
        // buttons.
        AdMediationService::OnRewardedAdReady()[currentPlacement].remove({this, &CoinsAdButton::handleAdReady});
        AdMediationService::OnRewardedAdDone()[currentPlacement].remove({this, &CoinsAdButton::handleAdDone});
        AdMediationService::OnRewardedAdFail()[currentPlacement].remove({this, &CoinsAdButton::handleAdFail});
        // The button of a bank that was opened while this one closed has the placement now.
        if (AdMediationService::OnRewardedAdDone()[currentPlacement].isEmpty())
            AdMediationService::RemoveCurrentPlacement(currentPlacement);
        // With the handlers gone, the end of a running video no longer reaches this button, so the
        // callback is handed over to pay for it.
        if (isPlaying)
            AdMediationService::PayWithoutView(currentPlacement, PayWithoutView);
    }
    Behaviour::onDestroyed();
}

void CoinsAdButton::Initialize(const QString& adsTopic)
{
    // onDestroyed removes the handlers under this one name, so a button belongs to a single
    // placement for life.
    currentPlacement = adsTopic;
    if (!AdMediationService::CurrentPlacements().contains(adsTopic))
        AdMediationService::AddCurrentPlacement(adsTopic);
    AdMediationService::OnRewardedAdReady()[adsTopic].add({this, &CoinsAdButton::handleAdReady});
    AdMediationService::OnRewardedAdDone()[adsTopic].add({this, &CoinsAdButton::handleAdDone});
    AdMediationService::OnRewardedAdFail()[adsTopic].add({this, &CoinsAdButton::handleAdFail});
    waitForAd();

    using GameServices::AnalyticsLogger;
    const int level = service<Services::ICurrentPlayer>()->CurrentPlayerLevel();
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::REWARDED_VIDEO_SCREEN_VIEW,
        {{AnalyticsLogger::EventParams::PLACEMENT, adsTopic}, {AnalyticsLogger::EventParams::CURRENT_LEVEL, level}});
}

void CoinsAdButton::SetOffered(bool offered)
{
    isOffered = offered;
    showState();
}

void CoinsAdButton::waitForAd()
{
    // Ends a wait that is still running, so that the timeout counts from the latest call.
    timerSubscription.clear();
    if (!AdMediationService::IsRewardedAdAvaliable()) {
        timerSubscription = Engine::timer(1)
                                .subscribe([this](qint64 tick) {
                                    // With a timeout of 15, tick 13 gives 14 and the wait goes on;
                                    // tick 14 gives 15 and ends it, video or not.
                                    if (!AdMediationService::IsRewardedAdAvaliable() && tick + 1 < WAIT_AD_TIMEOUT)
                                        return;
                                    // Cleared before showState, which takes an active subscription
                                    // for a wait and would go on showing the loader.
                                    timerSubscription.clear();
                                    showState();
                                })
                                .until(this);
    }
    showState();
}

void CoinsAdButton::showState()
{
    // If a video is available and isReady is still false, another one is playing. The label then
    // shows the loader and not that there are no ads.
    const bool isReady = AdMediationService::IsRewardedAdAvaliable() && !isPlaying;
    button->setInteractable(isOffered && isReady);
    if (!isOffered)
        return;
    if (isReady) {
        label->SetKey(QStringLiteral("watch_videos_button"),
                      [](const QString& text) { return Utils::StringUtils::IconAds + u' ' + text; });
    } else if (timerSubscription.isActive() || AdMediationService::IsRewardedAdAvaliable()) {
        label->setText({});  // an empty label shows its loader
    } else {
        label->SetKey(QStringLiteral("no_ads_available"), nullptr);
    }
}

void CoinsAdButton::showAd()
{
    isPlaying = AdMediationService::ShowRewardedVideo(currentPlacement);
    // Shuts the button at once if a video has started, so that a second press cannot start
    // another.
    showState();
}

// Whichever placement has used up the video, the next one is waited for. When that is there, the last one is over, also
// one that was closed before its end.
void CoinsAdButton::handleAdReady(bool isReady)
{
    // Only a report of true ends the playing; after false, a running video still counts as
    // running.
    isPlaying = isPlaying && !isReady;
    waitForAd();
}

void CoinsAdButton::handleAdDone(bool isDone)
{
    // Reset before the event, so that a listener that calls SetOffered finds the button no longer
    // playing.
    isPlaying = false;
    if (isDone)
        OnAdFinished();
    else
        Engine::Log::error(QStringLiteral(
            "Failed to reward player with double reward due to ad wasn't completed, trying to get new one!"));
    waitForAd();
}

}  // namespace UI::Screens::Bank
