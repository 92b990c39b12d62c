#pragma once
#include "server/models/error_response.h"

#include <optional>

// Short messages to the player. Without a navigator they do nothing.
namespace UI {

// What the backend said about a failed request; without an error body, that the network failed.
void showError(const std::optional<Server::Models::ErrorResponse>& error);
void showToast(const QString& translationKey);

}  // namespace UI
