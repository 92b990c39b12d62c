/*
 * Offers a rewarded video and keeps the button's text and state in step with it. Initialize stores
 * the offer, joins its placement and starts waiting; after that the readiness of an advert, a
 * closed video, the end of the wait and news of the reward each lead to showState, which derives
 * the look afresh. showState does nothing unless an offer stands, so the subscriptions may run
 * before Initialize and after Withdraw.
 */
#include "ui/buttons/ad_button.h"

#include "core/config/remote/remote_config_key.h"
#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

namespace UI {

void AdButton::onCreated()
{
    Engine::Behaviour::onCreated();
    // Nothing is on offer yet, and the early return below must leave the button off too.
    Withdraw();
    Platform::AdSdk::Instance().RewardedClosed.add({this, &AdButton::waitForVideo});
    videos = Core::GameSession::Game ? Core::GameSession::Game->FindService<Game::IVideoRewardsService>() : nullptr;
    if (!videos)
        return;
    videos->News().subscribe([this](const auto& news) { onNews(news); }).until(this);
    Platform::AdMediationService::IsRewardedBeginning().subscribe([this](bool) { showState(); }).until(this);
    button->onClick.add([this] {
        videos->Watch(offer.Reward);
        showState();
    });
}

void AdButton::onDestroyed()
{
    Platform::AdSdk::Instance().RewardedClosed.remove({this, &AdButton::waitForVideo});
    // Clearing the slot runs the action from enterPlacement that takes the listener off.
    placement.clear();
    Engine::Behaviour::onDestroyed();
}

void AdButton::Initialize(const Payload& payload)
{
    offer = payload;
    isOffered = true;
    button->setTerms(offer.Reward.Placement);
    enterPlacement();
    waitForVideo();

    using Platform::AnalyticsLogger;
    using Value = Platform::AnalyticsValue;
    const auto* const player =
        Core::GameSession::Game ? Core::GameSession::Game->FindService<Core::ICurrentPlayer>() : nullptr;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::REWARDED_VIDEO_SCREEN_VIEW,
                              {{AnalyticsLogger::EventParams::PLACEMENT, offer.Reward.Placement},
                               {AnalyticsLogger::EventParams::CURRENT_LEVEL,
                                player ? Value(player->CurrentPlayerLevel()) : Value(std::nullopt)}});
}

void AdButton::Withdraw()
{
    isOffered = false;
    button->setInteractable(false);
}

// Several buttons may share one.
void AdButton::enterPlacement()
{
    // Leaves the former placement by the name its action captured, as offer already holds the new
    // one.
    placement.clear();
    const QString name = offer.Reward.Placement;
    const Engine::Action<bool> listener(this, &AdButton::onReady);
    if (!Platform::AdMediationService::CurrentPlacements().contains(name))
        Platform::AdMediationService::AddCurrentPlacement(name);
    Platform::AdMediationService::OnRewardedAdReady()[name].add(listener);
    placement = Engine::Subscription::action([name, listener] {
        Platform::AdMediationService::OnRewardedAdReady()[name].remove(listener);
        // Of two buttons with the same name the first to leave finds the other's listener, and
        // only the last removes the placement.
        if (Platform::AdMediationService::OnRewardedAdReady()[name].isEmpty())
            Platform::AdMediationService::RemoveCurrentPlacement(name);
    });
}

void AdButton::waitForVideo()
{
    wait.clear();
    if (!Platform::AdMediationService::IsRewardedAdAvailable()) {
        double seconds = 0;
        Platform::RemoteConfigHandler::GetValue(Core::RemoteConfigKey::WELCOME_BACK_AD_WAIT_TIME(), seconds);
        // At least one second passes, so 0 becomes 1 and 8 stays 8. The interval would repeat, but
        // its first tick clears it.
        wait = Engine::interval(std::max(seconds, 1.0))
                   .subscribe([this](qint64) {
                       // Cleared first, because showState shows the loader while the wait is
                       // active.
                       wait.clear();
                       showState();
                   })
                   .until(this);
    }
    showState();
}

void AdButton::showState()
{
    if (!isOffered)
        return;
    const bool isPaid = videos && (videos->IsClaimed(offer.Reward) || videos->IsKept(offer.Reward));
    const bool isReady = !isPaid && Platform::AdMediationService::IsRewardedAdAvailable();
    // The advert service may call a video ready until it plays.
    button->setInteractable(isReady && !Platform::AdMediationService::IsRewardedBeginning().value());
    // A video that is just beginning turns the button off but keeps the offer's text.
    if (isReady)
        buttonText->SetKey(offer.TranslationKey, offer.Transformation);
    else if (isPaid || wait.isActive())
        buttonText->setText(QString());  // shows its loader
    else
        buttonText->SetKey(NO_ADS_AVAILABLE, nullptr);
}

void AdButton::onNews(const Game::VideoNews& news)
{
    if (!news.Reward.IsForSameThing(offer.Reward))
        return;
    // Comes before OnPaid, so that a listener which makes the next offer has the last word on the
    // button.
    showState();
    if (news.Is == Game::VideoNews::What::Paid && news.Reward == offer.Reward)
        OnPaid();
}

}  // namespace UI
