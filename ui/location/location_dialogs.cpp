/*
 * Shows why there is no position and offers a button that leads on. SetError closes all dialogs,
 * opens the one that fits the response's error and has showLocationMessage bind its text to a
 * translation key. The dialog's button then asks the GPS service for the permission again or opens
 * the settings, depending on the wayOut that the layout sets.
 */
#include "ui/location/location_dialogs.h"

#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "game/map/gps_service.h"

using Game::ResponseError;

namespace UI {

void showLocationMessage(TranslatableText& text, ResponseError error)
{
    switch (error) {
    case ResponseError::PermissionPostponed:
    case ResponseError::PermissionDenied:
    case ResponseError::LocationDisabled:
        // The transformation runs on each new translation, so the product name is filled in again
        // after a change of language.
        text.SetKey(QStringLiteral("onboarding_nav_skipped_text"), [](QString message) {
            return message.replace(QLatin1String("{appName}"), Engine::Platform::instance().productName);
        });
        break;
    case ResponseError::LocationNull:
        // A transformation set by an earlier error stays on the text; it changes nothing in a
        // translation without "{appName}".
        text.SetKey(QStringLiteral("location_null_text"));
        break;
    case ResponseError::LocationMocked:
        text.SetKey(QStringLiteral("location_mocked_text"));
        break;
    default:
        text.SetKey(QStringLiteral("location_unknown_text"));
    }
}

void GPSDialog::onCreated()
{
    Behaviour::onCreated();
    // wayOut is read here once, so changing it later neither shows nor hides the button. With Wait
    // the button stays inactive.
    button->setActive(wayOut != Wait);
    button->onClick.add({this, &GPSDialog::takeWayOut});
}

void GPSDialog::takeWayOut()
{
    auto* const gpsService = service<Game::IGPSService>();
    if (wayOut == AskAgain) {
        gpsService->CheckPermissions();
        return;
    }
    // Reached for any wayOut but AskAgain.
    Close();
    gpsService->OpenSettings();
}

void LocationDialogs::CloseAll()
{
    for (GPSDialog* const dialog : {gpsPermissionPostponed, gpsPermissionDenied, gpsDisabledDialog,
                                    gpsLocationNullError, gpsPermissionUnknownError})
        dialog->Close();
}

void LocationDialogs::SetError(const Game::GPSResponse& response)
{
    const auto show = [&](GPSDialog* dialog) {
        dialog->Init();
        showLocationMessage(*dialog->messageText, response.Error);
    };
    CloseAll();
    switch (response.Error) {
    case ResponseError::None:
        break;
    case ResponseError::PermissionPostponed:
        show(gpsPermissionPostponed);
        break;
    case ResponseError::PermissionDenied:
        show(gpsPermissionDenied);
        break;
    case ResponseError::LocationDisabled:
        show(gpsDisabledDialog);
        break;
    case ResponseError::LocationNull:
        show(gpsLocationNullError);
        break;
    // LocationMocked has no dialog of its own and opens this one, but showLocationMessage still
    // gives it the text for a mocked location.
    default:
        show(gpsPermissionUnknownError);
    }
}

}  // namespace UI
