#include "ui/ui_setup.h"

#include "core/session/backend_events.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "ui/navigation/navigation_script.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/text_sprites.h"

void UI::SetUp()
{
    addNavigationToScripts();
    UI::TextSprites::load();
    BackendEvents::Untold().add(Engine::Action<const std::optional<Server::Models::ErrorResponse>&>(&showFailure));
    BackendEvents::OrderedAgain().add([] { showToastOfKey(QStringLiteral("order_under_way")); });
    using Particles::UIParticleController, UI::Styles::UILayoutProvider;
    const auto complete = [] {
        if (auto* const settings = service<Services::SettingsService::ISettingsService>())
            UILayoutProvider::OfSession = std::make_shared<UILayoutProvider>(*settings, *GameSession::Configuration);
        UIParticleController::OfSession = std::make_shared<UIParticleController>(*GameSession::Configuration);
    };
    const auto forget = [] {
        UIParticleController::OfSession.reset();
        UILayoutProvider::OfSession.reset();
    };
    GameSession::onCreate(complete, forget);
}
