#pragma once
#include "server/models/error_response.h"
#include "ui/navigation/popup/info_popup.h"

// What the player reads about a failed request. One that got no answer has no error, and must not fail in silence.
inline std::shared_ptr<UI::Widget::InfoPopup::Payload>
failureMessage(const std::optional<Server::Models::ErrorResponse>& error)
{
    using Payload = UI::Widget::InfoPopup::Payload;
    const Payload told(error);
    return std::make_shared<Payload>(told.Text.trimmed().isEmpty() ? Payload(QStringLiteral("error_network_text"), true)
                                                                   : told);
}
