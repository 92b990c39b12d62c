#include "ui/ui_setup.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "ui/navigation/navigation_script.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/text_sprites.h"

void UI::SetUp()
{
    addNavigationToScripts();
    UI::TextSprites::load();
    GameSession::onCreate([] {
        if (auto* const settings = service<Services::SettingsService::ISettingsService>())
            GameSession::LayoutProvider =
                std::make_shared<UI::Styles::UILayoutProvider>(*settings, *GameSession::Configuration);
        GameSession::ParticleController =
            std::make_shared<Particles::UIParticleController>(*GameSession::Configuration);
    });
}
