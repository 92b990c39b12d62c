#include "account/screens/consent/read_tos_screen_canvas.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/outside.h"
#include "game/map/enable_gps_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "server/config/server_connection_config.h"
#include "ui/navigation/screens_controller.h"

using GameServices::AnalyticsLogger;
using Services::SettingsService::SettingsKey;

namespace {

void openPage(QString Config::ServerConnectionConfig::*address)
{
    if (const auto* const config = GameSession::Configuration->GetConfig<Config::ServerConnectionConfig>())
        Engine::Outside::instance().open(config->*address);
}

}  // namespace

int ReadTOSScreenCanvas::Identifier() const { return UI::ScreenIdentifier::TOSAcceptScreen; }

void ReadTOSScreenCanvas::OnWillEnter(const ScreenPayloadPtr& given)
{
    ScreenCanvas::OnWillEnter(given);
    payload = payloadAs<Payload>(given);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_TOS_PRIVACY_SCREEN_OPENED);
}

void ReadTOSScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    acceptBtn->onClick.add({this, &ReadTOSScreenCanvas::OnTOSAccepted});
    readTosBtn->onClick.add({this, &ReadTOSScreenCanvas::ShowTos});
    readPrivacyBtn->onClick.add({this, &ReadTOSScreenCanvas::ShowPrivacy});
}

void ReadTOSScreenCanvas::ShowTos()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_TERMS_OF_SERVICE_OPENED);
    openPage(&Config::ServerConnectionConfig::TERMS_OF_SERVICE_URL);
}

void ReadTOSScreenCanvas::ShowPrivacy()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_PRIVACY_POLICY_OPENED);
    openPage(&Config::ServerConnectionConfig::PRIVACY_POLICY_OF_SERVICE_URL);
}

void ReadTOSScreenCanvas::OnTOSAccepted()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_TOS_PRIVACY_ACCEPT);
    SettingsKey::TOS_ACCEPTED_KEY.SetValue(true);
    ScreensController::Instance()->OpenScreen(
        UI::ScreenIdentifier::EnableGPSScreen,
        std::make_shared<UI::Screens::GPS::EnableGPSPayload>(payload && payload->IsNewPlayer));
}
