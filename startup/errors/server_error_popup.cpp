#include "startup/errors/server_error_popup.h"

#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"

using GameServices::AnalyticsLogger;

namespace UI::Popups::Errors {

int ServerErrorPopup::Identifier() const { return UI::PopupIdentifier::ServerErrorPopup; }

void ServerErrorPopup::onEnabled()
{
    ErrorPopup::onEnabled();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SERVER_ERROR);
    closeButton->onClick.add({this, &ServerErrorPopup::onCloseClicked});
}

void ServerErrorPopup::OnInstantiated(const PayloadPtr& payload, int sortOrder)
{
    ErrorPopup::OnInstantiated(payload, sortOrder);
    links->Fill();
}

}  // namespace UI::Popups::Errors
