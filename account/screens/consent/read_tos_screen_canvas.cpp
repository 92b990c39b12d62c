/*
 * Shows the terms and the privacy policy and records that the player accepts them. The two reading
 * buttons log an event and open an address from the server configuration, leaving this screen as
 * it is. The accept button stores the consent in the settings and opens the GPS screen, handing on
 * whether the player is new, as the payload received on entry tells.
 */
#include "account/screens/consent/read_tos_screen_canvas.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/outside.h"
#include "game/map/enable_gps_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "server/config/server_connection_config.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

using Platform::AnalyticsLogger;
using Core::SettingsKey;

namespace {

// Takes a pointer to the member that holds the address, so both pages share one lookup. Without a
// server configuration nothing opens.
void openPage(QString Server::ServerConnectionConfig::*address)
{
    if (const auto* const config = Core::GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>())
        Engine::Outside::instance().open(config->*address);
}

}  // namespace

int ReadTOSScreenCanvas::Identifier() const { return Game::ScreenIdentifier::TOSAcceptScreen; }

void ReadTOSScreenCanvas::OnWillEnter(const Game::ScreenPayloadPtr& given)
{
    ScreenCanvas::OnWillEnter(given);
    // Kept until the player accepts, as the next screen needs it.
    payload = payloadAs<Payload>(given);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_TOS_PRIVACY_SCREEN_OPENED);
}

void ReadTOSScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    acceptBtn->onClick.add({this, &ReadTOSScreenCanvas::onTOSAccepted});
    readTosBtn->onClick.add({this, &ReadTOSScreenCanvas::showTos});
    readPrivacyBtn->onClick.add({this, &ReadTOSScreenCanvas::showPrivacy});
}

void ReadTOSScreenCanvas::showTos()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_TERMS_OF_SERVICE_OPENED);
    openPage(&Server::ServerConnectionConfig::TERMS_OF_SERVICE_URL);
}

void ReadTOSScreenCanvas::showPrivacy()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_PRIVACY_POLICY_OPENED);
    openPage(&Server::ServerConnectionConfig::PRIVACY_POLICY_OF_SERVICE_URL);
}

void ReadTOSScreenCanvas::onTOSAccepted()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_TOS_PRIVACY_ACCEPT);
    SettingsKey::TOS_ACCEPTED_KEY.SetValue(true);
    // The payload may be null; the player then counts as not new, since the condition gives false
    // before IsNewPlayer is read.
    UI::ScreensController::Instance()->OpenScreen(
        Game::ScreenIdentifier::EnableGPSScreen,
        std::make_shared<Game::EnableGPSPayload>(payload && payload->IsNewPlayer));
}

}  // namespace Account
