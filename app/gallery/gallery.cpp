#include "app/gallery/gallery.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/bars/navigation_bar.h"
#include "ui/filters/filtering_data.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/screens_controller.h"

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
    std::ignore = co_await service<Services::IConfigsService>()->GetConfigs(CTS().token());
    UI::Popups::SortingAndFiltering::FilteringOptionsController::Initialize();
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::DashboardScreen);
    if (const auto* const bar = Engine::Scene::instance().find<UI::Common::NavigationBar>()) {
        for (const auto* const place : {bar->portfolioButton, bar->dashboardButton})
            place->get<Engine::Button>()->setInteractable(true);
    }
}

}  // namespace Gallery
