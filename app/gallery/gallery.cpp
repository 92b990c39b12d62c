/*
 * Adds the gallery's configuration folder and takes the program from the entrance to the tabs.
 * Entering starts load(), which waits for the texts and then the configuration before it sets up
 * the filters and opens the screen that PagesScreen identifies as.
 */
#include "app/gallery/gallery.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/bars/navigation_bar.h"
#include "ui/filters/filtering_data.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/screens_controller.h"

namespace App {

void replaceScreens() { Engine::Configs::addFolder(QStringLiteral(":/Gallery")); }

void EntranceScreen::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    load();
}

Engine::Task<> EntranceScreen::load()
{
    co_await UI::LocalizationManager::Init();
    // The result is dropped: the dashboard opens whatever it says.
    std::ignore = co_await service<Core::IConfigsService>()->GetConfigs(CTS().token());
    UI::FilteringOptionsController::initialize();
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::DashboardScreen);
    // The two buttons are made usable only if the scene has a navigation bar.
    if (const auto* const bar = Engine::Scene::instance().find<UI::NavigationBar>()) {
        for (const auto* const place : {bar->portfolioButton, bar->dashboardButton})
            place->get<Engine::Button>()->setInteractable(true);
    }
}

}  // namespace App
