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

using GameServices::AnalyticsLogger;
using Services::SettingsService::SettingsKey;
using UI::ScreenIdentifier;

namespace {

void open(int screen, const ScreenPayloadPtr& payload = {})
{
    ScreensController::Instance()->OpenScreen(screen, payload);
}

}  // namespace

int ReturningPlayerScreen::Identifier() const { return UI::ScreenIdentifier::ReturningPlayer; }

void ReturningPlayerScreen::onCreated()
{
    ScreenCanvas::onCreated();
    newPlayerButton->onClick.add({this, &ReturningPlayerScreen::NewPlayer});
    returningPlayerButton->onClick.add({this, &ReturningPlayerScreen::ReturningPlayer});
}

bool ReturningPlayerScreen::IsSignedIn()
{
    const auto* const settings = Services::SettingsService::registeredSettings();
    // An id whose token the key store has lost would lead to a map on which every request is refused.
    return settings && GameSession::GetPlayerInfo(*settings).isComplete();
}

void ReturningPlayerScreen::OnWillEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnWillEnter(payload);
    // Not seen by those who only pass.
    Root()->setActive(false);
}

void ReturningPlayerScreen::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    using namespace UI::Screens::Map;
    if (IsSignedIn()) {
        open(ScreenIdentifier::MapScreen, std::make_shared<MapScreenPayload>(MapContext::None, FocusTarget::Player));
        return;
    }
    const bool isDone = SettingsKey::OFFLINE_TUTORIAL_DONE_KEY.GetValue(false);
    const auto hasBegun = [] {
        return !SettingsKey::OFFLINE_TUTORIAL_STEP_KEY.GetValue(QList<Engine::JsonValue>()).isEmpty();
    };
    if (isDone) {
        open(ScreenIdentifier::LogInScreen);
    } else if (hasBegun()) {
        service<Services::IOfflineTutorial>()->Initialize();
        open(ScreenIdentifier::OfflineTutorial);
    } else {
        Root()->setActive(true);
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::LANDING_PAGE_OPENED);
    }
}

void ReturningPlayerScreen::NewPlayer()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_START);
    open(ScreenIdentifier::TOSAcceptScreen, std::make_shared<ReadTOSPayload>(true));
}

void ReturningPlayerScreen::ReturningPlayer()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_RETURNING_PLAYER);
    open(ScreenIdentifier::TOSAcceptScreen, std::make_shared<ReadTOSPayload>(false));
}
