#include "ui_services.h"

#include "game_session.h"
#include "service_table.h"
#include "settings_service.h"
#include "translation_service.h"
#include "ui_layout_provider.h"

void supplyUiServices()
{
    Services::ServiceTable::supply<Services::TranslationService>("TranslationService");
    GameSession::onCreate([] {
        if (auto* const settings = GameSession::Game->GetService<Services::SettingsService::ISettingsService>())
            GameSession::LayoutProvider =
                std::make_shared<UI::Styles::UILayoutProvider>(*settings, *GameSession::Configuration);
    });
}
