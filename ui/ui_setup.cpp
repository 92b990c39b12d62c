/*
 * Loads the text sprites, ties two backend events to what the player sees of them, and registers a
 * pair of callbacks with the game session. The first callback builds the layout provider and the
 * particle controller from the session's configuration; the second releases both through their
 * shared OfSession pointers.
 */
#include "ui/ui_setup.h"

#include "core/session/backend_events.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/text_sprites.h"

namespace UI {

void setUp()
{
    TextSprites::Load();
    Core::BackendEvents::Untold().add(Engine::Action<const std::optional<Server::ErrorResponse>&>(&showFailure));
    Core::BackendEvents::OrderedAgain().add([] { showToastOfKey(QStringLiteral("order_under_way")); });
    using Particles::UIParticleController;
    const auto complete = [] {
        // Only the layout provider depends on the settings, so the particle controller is made
        // even without them.
        if (auto* const settings = service<Core::ISettingsService>())
            UILayoutProvider::OfSession =
                std::make_shared<UILayoutProvider>(*settings, *Core::GameSession::Configuration);
        UIParticleController::OfSession = std::make_shared<UIParticleController>(*Core::GameSession::Configuration);
    };
    const auto forget = [] {
        UIParticleController::OfSession.reset();
        UILayoutProvider::OfSession.reset();
    };
    Core::GameSession::OnCreate(complete, forget);
}

}  // namespace UI
