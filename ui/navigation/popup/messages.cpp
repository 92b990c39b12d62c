/*
 * Turns an error or a translation key into a payload and queues it with the navigator, errors as
 * an InfoPopup and short notes as a Toast.
 */
#include "ui/navigation/popup/messages.h"

#include "ui/navigation/popup/info_popup.h"
#include "ui/navigation/screens_controller.h"

namespace UI {

void showError(const std::optional<Server::Models::ErrorResponse>& error)
{
    using Payload = Widget::InfoPopup::Payload;
    Payload message(error);
    // An error that yields only blank text is reported as a network failure, so the message is not
    // empty.
    if (message.Text.trimmed().isEmpty())
        message = Payload(QStringLiteral("error_network_text"), true);
    if (ScreensController* const navigator = ScreensController::Instance())
        navigator->EnqueuePopup(PopupIdentifier::InfoPopup, std::make_shared<Payload>(message));
}

void showToast(const QString& translationKey)
{
    if (ScreensController* const navigator = ScreensController::Instance())
        navigator->EnqueueToast(PopupIdentifier::Toast, std::make_shared<Widget::Toast::Payload>(translationKey, true));
}

}  // namespace UI
