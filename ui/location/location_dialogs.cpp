#include "ui/location/location_dialogs.h"

#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "game/map/gps_service.h"

using Services::GPS::ResponseError;

namespace UI::Screens::Map::GPSPermissionDialogs {

void showLocationMessage(UI::LocaleSystem::TranslatableText& text)
{
    text.SetKey(QStringLiteral("onboarding_nav_skipped_text"), [](QString message) {
        return message.replace(QLatin1String("{appName}"), Engine::Platform::instance().productName);
    });
}

void GPSDialog::onCreated()
{
    Behaviour::onCreated();
    button->setActive(wayOut != Wait);
    button->onClick.add({this, &GPSDialog::takeWayOut});
}

void GPSDialog::takeWayOut()
{
    auto* const gpsService = service<Services::IGPSService>();
    if (wayOut == AskAgain) {
        gpsService->CheckPermissions();
        return;
    }
    Close();
    gpsService->OpenSettings();
}

void LocationDialogs::CloseAll()
{
    for (GPSDialog* const dialog : {gpsPermissionPostponed, gpsPermissionDenied, gpsDisabledDialog,
                                    gpsLocationNullError, gpsPermissionUnknownError})
        dialog->Close();
}

void LocationDialogs::SetError(const Services::GPS::GPSResponse& response)
{
    const auto ask = [](GPSDialog* dialog) {
        dialog->Init();
        showLocationMessage(*dialog->messageText);
    };
    CloseAll();
    switch (response.Error) {
    case ResponseError::None:
        break;
    case ResponseError::PermissionPostponed:
        ask(gpsPermissionPostponed);
        break;
    case ResponseError::PermissionDenied:
        ask(gpsPermissionDenied);
        break;
    case ResponseError::LocationDisabled:
        ask(gpsDisabledDialog);
        break;
    case ResponseError::LocationNull:
        gpsLocationNullError->Init();
        break;
    default:
        gpsPermissionUnknownError->Init();
        gpsPermissionUnknownError->messageText->SetKey(QLatin1String(
            response.Error == ResponseError::LocationMocked ? "location_mocked_text" : "location_unknown_text"));
    }
}

}  // namespace UI::Screens::Map::GPSPermissionDialogs
