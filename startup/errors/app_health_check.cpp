#include "startup/errors/app_health_check.h"

#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "game/navigation/screen_identifiers.h"

#include <limits>

namespace UI::Popups {

int RemoteConfigAppHealthCheckScreen::Identifier() const { return UI::ScreenIdentifier::RemoteConfigAppHealthCheck; }

void RemoteConfigAppHealthCheckScreen::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // Above the popups that were open: whatever they offer is closed, too.
    setOrder(std::numeric_limits<short>::max());
    const auto health = payloadAs<Payload>(payload);
    if (!health) {
        Engine::Log::error(
            QStringLiteral("Failed to instantiate RemoteConfigAppHealthCheckScreen due to payload is null"));
    } else if (!health->HealthCheckConfig.Text.isEmpty()) {
        message->setText(Engine::Markup::plain(health->HealthCheckConfig.Text));
    }
}

// The notice may get other words while it stands.
void RemoteConfigAppHealthCheckScreen::OnReopened(const ScreenPayloadPtr& payload) { OnEnter(payload); }

}  // namespace UI::Popups
