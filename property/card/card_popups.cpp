/*
 * Turns a failed request or a hint into a popup payload and queues it with the screens controller.
 */
#include "property/card/card_popups.h"

#include "engine/text/http_status.h"
#include "engine/text/text_format.h"
#include "ui/navigation/popup/info_popup.h"
#include "ui/navigation/screens_controller.h"
#include "ui/popups/tip_popup.h"

namespace UI::New {

void showFailedRequest(const QString& request, const QString& venueId, const Server::Response::IHttpResponse& response)
{
    // The request's name is put in front after the places are filled, so braces in it would stay
    // as they are.
    const QString text =
        request
        + Engine::filled(QStringLiteral(": {0} request failed with code: {1}"), venueId, statusNameOf(response));
    ScreensController::Instance()->EnqueuePopup(PopupIdentifier::InfoPopup,
                                                std::make_shared<Widget::InfoPopup::Payload>(text, false));
}

QString statusNameOf(const Server::Response::IHttpResponse& response)
{
    // Without a response there is no status code to read; the name is then empty, and the text of
    // showFailedRequest() ends after "code: ".
    return response.Response ? Engine::enumName(Engine::HttpStatus(response.StatusCode())) : QString();
}

void showTip(const QString& key, UI::LocaleSystem::TextTranslatable::Transformation transformation,
             Engine::Behaviour* target, const TipPlace& place)
{
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::TipPopup,
        std::make_shared<Popups::TipPopup::Payload>(key, std::move(transformation), target, place.Size, place.Offset));
}

}  // namespace UI::New
