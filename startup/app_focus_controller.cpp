/*
 * Ties the program's focus to the welcome after an absence. Losing focus cancels what is under
 * way, notes the time and reports the session's end from the last summary and profile that were
 * received. Gaining it, once Initialize has found a valid configuration, decides whether a welcome
 * is due and then lets the UISequence offer the rent popup and the recovery popup. The welcomes
 * are chained through lastWelcome, so those of two returns do not overlap.
 */
#include "startup/app_focus_controller.h"

#include "core/config/remote/remote_config_key.h"
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

namespace Startup {

using Platform::AnalyticsLogger;
using Platform::AnalyticsValue;
using Params = AnalyticsLogger::EventParams;
using Engine::Log;
using UI::ProcessingType;
using UI::UISequence;
using Game::PopupIdentifier;
using Portfolio::RentGreeting;

void AppFocusController::onCreated()
{
    Behaviour::onCreated();
    // An object that does not become the instance subscribes to nothing.
    if (!becomeInstance())
        return;
    if (const auto* const player = service<Game::IPlayerService>()) {
        player->PlayerSummaryModel().subscribe([this](const auto& summary) { playerSummary = summary; }).until(this);
        player->PlayerProfileModel().subscribe([this](const auto& profile) { playerProfile = profile; }).until(this);
    }
}

void AppFocusController::Initialize()
{
    using Key = Core::RemoteConfigKey;
    const auto text = &Platform::RemoteConfigHandler::Text;
    collectRentConfig.emplace(text(Key::SHOW_WELCOME_BACK_WHEN_AD_READY()), text(Key::WELCOME_BACK_AD_WAIT_TIME()),
                              text(Key::WELCOME_BACK_INTERVAL()), text(Key::WELCOME_BACK_ENABLED()));
    // The configuration is read anew at each call, but the actions are set only at the first call
    // that finds it valid.
    if (!collectRentConfig->IsValid) {
        Log::error("Welcome back config not valid!");
        return;
    }
    if (std::exchange(isInitialized, true))
        return;
    get<UISequence>()->SetActions(
        {{PopupIdentifier::CollectRentPopup, ProcessingType::Always,
          [this] { return rentGreeting.OpenRent(CTS.token()); }},
         {PopupIdentifier::CashRecoveryPopup, ProcessingType::Always, [this] { return openCashRecovery(); }}});
}

void AppFocusController::onFocusChanged(bool focused)
{
    Behaviour::onFocusChanged(focused);
    OnFocus.raise(focused);
    if (focused && isInitialized) {
        // Leaving cancelled the old source, so the popups of this return need a fresh one.
        CTS = Engine::CancellationSource(this);
        decideWelcome();
        lastWelcome = welcome(lastWelcome);
        return;
    }
    // A return before Initialize comes here as well and sets leftAt anew.
    CTS.cancel();
    leftAt = Core::TimeService::UtcNow();
    if (!focused && playerSummary)
        reportSessionEnd();
}

void AppFocusController::decideWelcome()
{
    // With the popups still open this is the return from a video that doubles the rent, or from a message.
    if (lastWelcome.isValid() && !lastWelcome.isDone())
        return;
    // A later Initialize can have put an invalid configuration in place while isInitialized stays
    // true.
    if (!collectRentConfig->IsValid) {
        Log::error("CollectRentConfig not valid!");
    } else if ((Core::TimeService::UtcNow() - leftAt).totalSeconds() < double(collectRentConfig->WelcomeBackInterval)) {
        // With an interval of 300, a return after 299 seconds ends here, and one after 300 is
        // welcomed.
        Log::info("Interval not reached yet for welcome back!");
    } else {
        isWelcomeDue = true;
        rentGreeting.Begin();
    }
}

Engine::Task<> AppFocusController::welcome(Engine::Task<> before)
{
    // The flag is read only after the previous welcome has ended, since that one may still clear
    // it.
    co_await Engine::until([before] { return !before.isValid() || before.isDone(); });
    if (isWelcomeDue)
        co_await get<UISequence>()->Process();
}

RentGreeting::Check AppFocusController::openCashRecovery()
{
    // If the flag stays set, the next return runs the sequence again even when its own absence was
    // shorter than the interval.
    const auto outcome = co_await rentGreeting.OpenRecovery(CTS.token());
    // Without an outcome, as when the game was left while it was asked for, it is told at the next return.
    isWelcomeDue = !outcome;
    co_return outcome;
}

void AppFocusController::reportSessionEnd() const
{
    // The caller has made sure that there is a summary; profile and balance may be missing and are
    // then sent as empty values.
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

}  // namespace Startup
