#include "ui/buttons/ad_button.h"

#include "core/config/remote/remote_config_key.h"
#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

namespace UI::Buttons {

void AdButton::onCreated()
{
    Engine::Behaviour::onCreated();
    Withdraw();
    AdSdk::instance().RewardedClosed.add({this, &AdButton::waitForVideo});
    videos = GameSession::Game ? GameSession::Game->findService<Services::IVideoRewardsService>() : nullptr;
    if (!videos)
        return;
    videos->News().subscribe([this](const auto& news) { onNews(news); }).until(this);
    button->onClick.add([this] {
        videos->Watch(offer.Reward);
        showState();
    });
}

void AdButton::onDestroyed()
{
    AdSdk::instance().RewardedClosed.remove({this, &AdButton::waitForVideo});
    placement.clear();
    Engine::Behaviour::onDestroyed();
}

void AdButton::Initialize(const Payload& payload)
{
    offer = payload;
    isOffered = true;
    enterPlacement();
    waitForVideo();

    using GameServices::AnalyticsLogger;
    using Value = GameServices::AnalyticsValue;
    const auto* const player = GameSession::Game ? GameSession::Game->findService<Services::ICurrentPlayer>() : nullptr;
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
    placement.clear();
    const QString name = offer.Reward.Placement;
    const Engine::Action<bool> listener(this, &AdButton::onReady);
    if (!AdMediationService::CurrentPlacements().contains(name))
        AdMediationService::AddCurrentPlacement(name);
    AdMediationService::OnRewardedAdReady()[name].add(listener);
    placement = Engine::Subscription::action([name, listener] {
        AdMediationService::OnRewardedAdReady()[name].remove(listener);
        if (AdMediationService::OnRewardedAdReady()[name].isEmpty())
            AdMediationService::RemoveCurrentPlacement(name);
    });
}

void AdButton::waitForVideo()
{
    wait.clear();
    if (!AdMediationService::IsRewardedAdAvaliable()) {
        double seconds = 0;
        RemoteConfigHandler::GetValue(Config::RemoteConfigKey::WELCOME_BACK_AD_WAIT_TIME(), seconds);
        wait = Engine::interval(std::max(seconds, 1.0))
                   .subscribe([this](qint64) {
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
    const bool isReady = !isPaid && AdMediationService::IsRewardedAdAvaliable();
    button->setInteractable(isReady);
    if (isReady)
        buttonText->SetKey(offer.TranslationKey, offer.Transformation);
    else if (isPaid || wait.isActive())
        buttonText->setText(QString());  // shows its loader
    else
        buttonText->SetKey(NO_ADS_AVAILABLE, nullptr);
}

void AdButton::onNews(const Models::Ads::VideoNews& news)
{
    if (!news.Reward.isForSameThing(offer.Reward))
        return;
    showState();
    if (news.Is == Models::Ads::VideoNews::What::Paid && news.Reward == offer.Reward)
        OnPaid();
}

}  // namespace UI::Buttons
