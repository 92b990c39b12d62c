/*
 * Sets up navigation scripts, text sprites and the translation service at once, but leaves the
 * layout provider and particle controller to a callback on session creation, since both are built
 * from the session's configuration.
 */
#include "ui_services.h"

#include "game_session.h"
#include "navigation_script.h"
#include "service_table.h"
#include "settings_service.h"
#include "text_sprites.h"
#include "translation_service.h"
#include "ui_layout_provider.h"
#include "ui_particle_controller.h"

void supplyUiServices()
{
    addNavigationToScripts();
    UI::TextSprites::load();
    Services::ServiceTable::supply<Services::TranslationService>("TranslationService");
    GameSession::onCreate([] {
        // Without a settings service the layout provider keeps its former value.
        if (auto* const settings = GameSession::Game->GetService<Services::SettingsService::ISettingsService>())
            GameSession::LayoutProvider =
                std::make_shared<UI::Styles::UILayoutProvider>(*settings, *GameSession::Configuration);
        GameSession::ParticleController =
            std::make_shared<Particles::UIParticleController>(*GameSession::Configuration);
    });
}
