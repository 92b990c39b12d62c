#include "startup/errors/app_health_check.h"

#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "game/navigation/screen_identifiers.h"

#include <limits>

namespace Startup {

int RemoteConfigAppHealthCheckScreen::Identifier() const { return Game::ScreenIdentifier::RemoteConfigAppHealthCheck; }

void RemoteConfigAppHealthCheckScreen::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // Above the popups that were open: whatever they offer is closed, too.
    setOrder(std::numeric_limits<short>::max());
    const auto health = Game::payloadAs<Payload>(payload);
    if (!health) {
        Engine::Log::error("Failed to instantiate RemoteConfigAppHealthCheckScreen due to payload is null");
    } else if (!health->HealthCheckConfig.Text.isEmpty()) {
        message->setText(Engine::Markup::plain(health->HealthCheckConfig.Text));
    }
}

// The notice may get other words while it stands.
void RemoteConfigAppHealthCheckScreen::OnReopened(const Game::ScreenPayloadPtr& payload) { OnEnter(payload); }

}  // namespace Startup
