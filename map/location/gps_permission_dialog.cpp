/*
 * Tells why no position is available and offers a button that fits the cause. Init stores the
 * error and sets the text; a later click reads that error to choose between the settings and a new
 * permission check.
 */
#include "map/location/gps_permission_dialog.h"

#include "core/session/game_session.h"
#include "engine/device/platform.h"

using Services::GPS::ResponseError;

namespace UI::Screens::Map::GPSPermissionDialogs {
namespace {

bool isSolvedInSettings(ResponseError error)
{
    return error == ResponseError::PermissionDenied || error == ResponseError::LocationDisabled;
}

}  // namespace

void showLocationMessage(UI::LocaleSystem::TranslatableText& text)
{
    text.SetKey(QStringLiteral("onboarding_nav_skipped_text"), [](QString message) {
        return message.replace(QLatin1String("{appName}"), Engine::Platform::instance().productName);
    });
}

void GPSPermissionDialog::onCreated()
{
    Behaviour::onCreated();
    gpsService = GameSession::Game->GetService<Services::IGPSService>();
    enableGpsButton->onClick.add({this, &GPSPermissionDialog::OnEnableClicked});
}

void GPSPermissionDialog::Init(const Services::GPS::GPSResponse& response)
{
    error = response.Error;
    object()->setActive(true);
    enableGpsButton->setActive(error != ResponseError::LocationNull);
    // A postponed permission shows the same text, but its button asks again instead of opening the
    // settings.
    if (isSolvedInSettings(error) || error == ResponseError::PermissionPostponed)
        showLocationMessage(*messageText);
    else
        messageText->setText(response.Reason());
}

void GPSPermissionDialog::OnEnableClicked()
{
    if (!isSolvedInSettings(error)) {
        gpsService->CheckPermissions();
        return;
    }
    // The click closes the dialog only on the way to the settings.
    Close();
    gpsService->OpenSettings();
}

}  // namespace UI::Screens::Map::GPSPermissionDialogs
