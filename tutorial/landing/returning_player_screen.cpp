/*
 * Sends each arrival onward or shows the two buttons. The content is hidden in OnWillEnter, and
 * OnEnter then asks in a fixed order: signed in, tutorial done, tutorial begun; the first that
 * applies opens another screen. Only if none does is the content shown, and either button then
 * leads on to the terms screen.
 */
#include "tutorial/landing/returning_player_screen.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/json/json_value.h"
#include "game/account/read_tos_payload.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"

namespace Tutorial {

using Platform::AnalyticsLogger;
using Core::SettingsKey;
using Game::ScreenIdentifier;

namespace {

void open(int screen, const Game::ScreenPayloadPtr& payload = {})
{
    UI::ScreensController::Instance()->OpenScreen(screen, payload);
}

}  // namespace

int ReturningPlayerScreen::Identifier() const { return Game::ScreenIdentifier::ReturningPlayer; }

void ReturningPlayerScreen::onCreated()
{
    ScreenCanvas::onCreated();
    newPlayerButton->onClick.add({this, &ReturningPlayerScreen::newPlayer});
    returningPlayerButton->onClick.add({this, &ReturningPlayerScreen::returningPlayer});
}

bool ReturningPlayerScreen::isSignedIn()
{
    // Without registered settings the player counts as signed out.
    const auto* const settings = Core::registeredSettings();
    // An id whose token the key store has lost would lead to a map on which every request is refused.
    return settings && Core::GameSession::GetPlayerInfo(*settings).IsComplete();
}

void ReturningPlayerScreen::OnWillEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnWillEnter(payload);
    // Not seen by those who only pass.
    Root()->setActive(false);
}

void ReturningPlayerScreen::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    if (isSignedIn()) {
        open(ScreenIdentifier::MapScreen,
             std::make_shared<Game::MapScreenPayload>(Game::MapContext::None, Game::FocusTarget::Player));
        return;
    }
    const bool isDone = SettingsKey::OFFLINE_TUTORIAL_DONE_KEY.GetValue(false);
    // A function rather than a value, so the stored steps are read only when the tutorial is not
    // marked done.
    const auto hasBegun = [] {
        return !SettingsKey::OFFLINE_TUTORIAL_STEP_KEY.GetValue(QList<Engine::JsonValue>()).isEmpty();
    };
    if (isDone) {
        open(ScreenIdentifier::LogInScreen);
    } else if (hasBegun()) {
        // Has to come before the screen opens, because that screen asks the tutorial for its state
        // as soon as it is entered.
        service<Game::IOfflineTutorial>()->Initialize();
        open(ScreenIdentifier::OfflineTutorial);
    } else {
        // Takes back the hiding of OnWillEnter on this branch alone, so the event below counts
        // players who get to see the buttons.
        Root()->setActive(true);
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::LANDING_PAGE_OPENED);
    }
}

void ReturningPlayerScreen::newPlayer()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_START);
    // Both buttons open the same screen. The flag alone carries the choice: true from here, false
    // from returningPlayer.
    open(ScreenIdentifier::TOSAcceptScreen, std::make_shared<Game::ReadTOSPayload>(true));
}

void ReturningPlayerScreen::returningPlayer()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_RETURNING_PLAYER);
    open(ScreenIdentifier::TOSAcceptScreen, std::make_shared<Game::ReadTOSPayload>(false));
}

}  // namespace Tutorial
