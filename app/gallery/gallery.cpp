#include "gallery.h"

#include "configs_service.h"
#include "filtering_data.h"
#include "game_session.h"
#include "localization_manager.h"
#include "navigation_bar.h"
#include "scene.h"
#include "screens_controller.h"

namespace Gallery {

void replaceScreens() { Configs::addFolder(QStringLiteral(":/Gallery")); }

void EntranceScreen::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    load();
}

Engine::Task<> EntranceScreen::load()
{
    co_await UI::LocaleSystem::LocalizationManager::Init();
    co_await GameSession::Game->GetService<Services::IConfigsService>()->GetConfigs(CTS().token());
    UI::Popups::SortingAndFiltering::FilteringOptionsController::Initialize();
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::DashboardScreen);
    if (const auto* const bar = Engine::Scene::instance().find<UI::Common::NavigationBar>()) {
        for (const auto* const place : {bar->portfolioButton, bar->dashboardButton})
            place->get<Engine::Button>()->setInteractable(true);
    }
}

}  // namespace Gallery
