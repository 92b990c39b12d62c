#include "ui/buttons/ad_button.h"

#include "core/config/remote/remote_config_key.h"
#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

using GameServices::AnalyticsLogger;

namespace UI::Buttons {

void AdButton::onCreated()
{
    Engine::Behaviour::onCreated();
    playerService = GameSession::Game ? GameSession::Game->findService<Services::ICurrentPlayer>() : nullptr;
}

void AdButton::onEnabled()
{
    Engine::Behaviour::onEnabled();
    button->onClick.add({this, &AdButton::OnDoubleReward});
}

void AdButton::onDisabled()
{
    button->onClick.remove({this, &AdButton::OnDoubleReward});
    Engine::Behaviour::onDisabled();
}

void AdButton::onDestroyed()
{
    leavePlacement();
    Engine::Behaviour::onDestroyed();
}

void AdButton::leavePlacement()
{
    adsUpdateDisposable.clear();
    if (!currentPlacement.isEmpty())
        AdMediationService::RemoveCurrentPlacement(currentPlacement);
    if (isPlaying)
        AdMediationService::PayWithoutView(currentPlacement, payload.PayWithoutView);
}

void AdButton::Initialize(const Payload& newPayload)
{
    leavePlacement();
    payload = newPayload;
    currentPlacement = payload.AdsTopic;
    AdMediationService::AddCurrentPlacement(currentPlacement);
    InitDoubleRewardButton();

    const auto listen = [this](auto& events, const auto& action) {
        events[currentPlacement].add(action);
        adsUpdateDisposable += Engine::Subscription::action(
            [&events, action, placement = currentPlacement] { events[placement].remove(action); });
    };
    listen(AdMediationService::OnRewardedAdReady(), Engine::Action<bool>(this, &AdButton::HandleRewardAdReady));
    listen(AdMediationService::OnRewardedAdDone(), Engine::Action<bool>(this, &AdButton::HandleRewardAdDone));
    listen(AdMediationService::OnRewardedAdFail(), Engine::Action<>(this, &AdButton::handleRewardAdFail));

    using Value = GameServices::AnalyticsValue;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::REWARDED_VIDEO_SCREEN_VIEW,
                              {{AnalyticsLogger::EventParams::PLACEMENT, currentPlacement},
                               {AnalyticsLogger::EventParams::CURRENT_LEVEL,
                                playerService ? Value(playerService->CurrentPlayerLevel()) : Value(std::nullopt)}});
}

void AdButton::InitDoubleRewardButton()
{
    const bool isAvailable = AdMediationService::IsRewardedAdAvaliable();
    SetInteractable(isAvailable);
    isAdWatched = false;
    timerSubscription.clear();
    if (isAvailable)
        return showOffer();
    // An empty label shows its loader.
    buttonText->setText(QString());
    waitAdTimeout = 0;
    tickCount = 0;
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::WELCOME_BACK_AD_WAIT_TIME(), waitAdTimeout);
    const Engine::Subscription ticks = Engine::timer(TICK_INTERVAL / 1000.0).subscribe([this](qint64) { Tick(); });
    ticks.until(this);
    timerSubscription = ticks;
}

void AdButton::Tick()
{
    ++tickCount;
    const bool isAvailable = AdMediationService::IsRewardedAdAvaliable();
    if (isAvailable || waitAdTimeout <= tickCount)
        HandleButton(isAvailable);
}

// By its key, so that it follows the language.
void AdButton::showOffer() { buttonText->SetKey(payload.TranslationKey, payload.Transformation); }

void AdButton::HandleButton(bool isAdAvailable)
{
    timerSubscription.clear();
    if (isAdAvailable)
        showOffer();
    else
        buttonText->SetKey(NO_ADS_AVAILABLE, nullptr);
    SetInteractable(isAdAvailable && !isAdWatched);
}

void AdButton::HandleRewardAdReady(bool isAdAvailable)
{
    if (!isAdAvailable)
        return;
    isPlaying = false;
    HandleButton(true);
}

void AdButton::HandleRewardAdDone(bool isDone)
{
    isPlaying = false;
    if (isDone) {
        isAdWatched = true;
        SetInteractable(false);
        OnAdFinished();
        return;
    }
    qCritical("Failed to reward player with double reward due to ad wasn't completed, trying to get new one!");
    InitDoubleRewardButton();
}

void AdButton::handleRewardAdFail()
{
    adsUpdateDisposable.clear();
    HandleRewardAdDone(true);
}

void AdButton::OnDoubleReward()
{
    timerSubscription.clear();
    SetInteractable(false);
    isPlaying = !currentPlacement.isEmpty() && AdMediationService::ShowRewardedVideo(currentPlacement);
}

}  // namespace UI::Buttons
