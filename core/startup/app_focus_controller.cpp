/*
 * Keeps the latest summary and profile that the player service publishes. On a change of focus it
 * raises OnFocus, and when focus is lost it logs a session end from what it has kept. The
 * subscriptions are made at creation, so losing focus before the first summary arrives logs
 * nothing.
 */
#include "app_focus_controller.h"

#include "analytics_logger.h"
#include "game_session.h"
#include "player_service.h"

using GameServices::AnalyticsLogger;
using GameServices::AnalyticsValue;
using Params = AnalyticsLogger::EventParams;

void AppFocusController::onCreated()
{
    Behaviour::onCreated();
    if (!becomeInstance())
        return;
    if (const auto* const player = GameSession::Game->GetService<Services::IPlayerService>()) {
        player->PlayerSummaryModel().subscribe([this](const auto& summary) { playerSummary = summary; }).until(this);
        player->PlayerProfileModel().subscribe([this](const auto& profile) { playerProfile = profile; }).until(this);
    }
}

void AppFocusController::onFocusChanged(bool focused)
{
    Behaviour::onFocusChanged(focused);
    OnFocus.raise(focused);
    // Listeners have already run by now. The check also guards the unchecked use of playerSummary
    // in reportSessionEnd().
    if (!focused && playerSummary)
        reportSessionEnd();
}

void AppFocusController::reportSessionEnd() const
{
    // Profile and balance may each be missing; their values are then sent as nullopt, so the event
    // has the same keys either way.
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
