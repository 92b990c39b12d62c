#include "startup/app_focus_controller.h"

#include "core/config/remote/remote_config_key.h"
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

using GameServices::AnalyticsLogger;
using GameServices::AnalyticsValue;
using Params = AnalyticsLogger::EventParams;
using Engine::Log;
using UI::OpenSequence::ProcessingType;
using UI::OpenSequence::UISequence;
using UI::PopupIdentifier;

void AppFocusController::onCreated()
{
    Behaviour::onCreated();
    if (!becomeInstance())
        return;
    if (const auto* const player = service<Services::IPlayerService>()) {
        player->PlayerSummaryModel().subscribe([this](const auto& summary) { playerSummary = summary; }).until(this);
        player->PlayerProfileModel().subscribe([this](const auto& profile) { playerProfile = profile; }).until(this);
    }
}

void AppFocusController::Initialize()
{
    using Key = Config::RemoteConfigKey;
    const auto text = &RemoteConfigHandler::Text;
    collectRentConfig.emplace(text(Key::SHOW_WELCOME_BACK_WHEN_AD_READY()), text(Key::WELCOME_BACK_AD_WAIT_TIME()),
                              text(Key::WELCOME_BACK_INTERVAL()), text(Key::WELCOME_BACK_ENABLED()));
    currentDate = {};
    if (!collectRentConfig->IsValid) {
        Log::error(QStringLiteral("Welcome back config not valid!"));
        return;
    }
    if (std::exchange(isInitialized, true))
        return;
    get<UISequence>()->SetActions({{PopupIdentifier::CollectRentPopup, ProcessingType::Always,
                                    [this] { return rentGreeting.openRent(CTS.token()); }},
                                   {PopupIdentifier::CashRecoveryPopup, ProcessingType::Always,
                                    [this] { return rentGreeting.openRecovery(CTS.token()); }}});
}

void AppFocusController::onFocusChanged(bool focused)
{
    Behaviour::onFocusChanged(focused);
    OnFocus.raise(focused);
    if (focused && isInitialized) {
        CTS = Engine::CancellationSource(this);
        // An earlier one goes on after a short absence, as for a video.
        if (isWelcomeDue())
            get<UISequence>()->Process();
        return;
    }
    CTS.cancel();
    currentDate = Services::TimeService::UtcNow();
    if (!focused && playerSummary)
        reportSessionEnd();
}

bool AppFocusController::isWelcomeDue()
{
    if (!collectRentConfig->IsValid) {
        Log::error(QStringLiteral("CollectRentConfig not valid!"));
        return false;
    }
    const Engine::DateTime now = Services::TimeService::UtcNow();
    if ((now - currentDate).totalSeconds() >= double(collectRentConfig->WelcomeBackInterval))
        return true;
    Log::info(QStringLiteral("Interval not reached yet for welcome back!"));
    currentDate = now;
    return false;
}

void AppFocusController::reportSessionEnd() const
{
    const auto& balance = playerSummary->Balance;
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::SESSION_END,
        {{Params::PLAYER_NAME, playerProfile ? AnalyticsValue(playerProfile->Name) : AnalyticsValue(std::nullopt)},
         {Params::ID, playerProfile ? AnalyticsValue(playerProfile->PlayerID) : AnalyticsValue(std::nullopt)},
         {Params::CURRENT_LEVEL, playerSummary->Level},
         {Params::CURRENT_CASH, balance ? AnalyticsValue(balance->Cash) : AnalyticsValue(std::nullopt)},
         {Params::CURRENT_COINS, balance ? AnalyticsValue(balance->Coins) : AnalyticsValue(std::nullopt)},
         {Params::CURRENT_EMPIRE_VALUE, playerSummary->PropertyValue}});
}
