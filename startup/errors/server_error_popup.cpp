/*
 * Records the server error for analytics when the popup is enabled and fills its links once the
 * base class has been instantiated. Its button merely closes it, without asking the backend or
 * raising Retry.
 */
#include "startup/errors/server_error_popup.h"

#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"

using Platform::AnalyticsLogger;

namespace Startup {

int ServerErrorPopup::Identifier() const { return Game::PopupIdentifier::ServerErrorPopup; }

void ServerErrorPopup::onEnabled()
{
    ErrorPopup::onEnabled();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SERVER_ERROR);
    closeButton->onClick.add({this, &ServerErrorPopup::onCloseClicked});
}

void ServerErrorPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    ErrorPopup::OnInstantiated(payload, sortOrder);
    links->Fill();
}

}  // namespace Startup
