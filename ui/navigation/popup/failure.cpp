/*
 * Wraps an error, or the lack of one, in an InfoPopup payload for the navigator; without a
 * navigator nothing is shown.
 */
#include "ui/navigation/popup/failure.h"

#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/info_popup.h"
#include "ui/navigation/screens_controller.h"

namespace UI {

void showFailure(const std::optional<Server::ErrorResponse>& error)
{
    if (ScreensController* const navigator = ScreensController::Instance())
        navigator->EnqueuePopup(Game::PopupIdentifier::InfoPopup, std::make_shared<InfoPopup::Payload>(error));
}

}  // namespace UI
