/*
 * Two dashboard controls that wire their buttons when created and hand each press to the shared
 * ScreensController. PropertiesController keeps the latest player skills from a subscription, and
 * on a press joins them with the balance config to build the payload of a skill flyout.
 * EmployeesInfoContent needs no data and opens the employees screen.
 */
#include "dashboard/home/home_buttons.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/balance/balance_lookup.h"
#include "game/dashboard/skill_flyout_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/portfolio/employees_payload.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {

void PropertiesController::onCreated()
{
    Behaviour::onCreated();
    propertiesButton->onClick.add({this, &PropertiesController::openSkillFlyout});
    service<Game::IPlayerService>()
        ->PlayerSkillsModel()
        .subscribe([this](const auto& list) { skills = list; })
        .until(this);
}

// Goes from skillConfigId to a config, and from that config's Name to the player's own skill. Each
// step that finds nothing logs its reason and opens nothing, so the payload is built only from a
// found pair.
void PropertiesController::openSkillFlyout()
{
    // One local holds the config, so the check and the search below use the same one.
    const Core::BalanceConfig balance = Game::BalanceLookup::current();
    if (!balance || !balance->Skills) {
        Engine::Log::error("Failed to open Skill due to skills data not loaded");
        return;
    }
    const auto config = Core::firstWith(balance->Skills->Name, &Core::SkillConfig::ID, skillConfigId);
    if (!config) {
        Engine::Log::error("Failed to open Skill flyout due to missed skillConfigId: {0} in config", skillConfigId);
        return;
    }
    const auto skill = Core::firstWith(skills, &Game::Skill::Name, config->Name);
    if (!skill) {
        Engine::Log::error("Failed to open Skill flyout due to missed skill.Name: {0} in skills", config->Name);
        return;
    }
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::SkillFlyout,
                                                     std::make_shared<Game::SkillFlyoutPayload>(*skill, *config));
}

void EmployeesInfoContent::onCreated()
{
    Behaviour::onCreated();
    for (Engine::Button* button : {manageButton, manageBackgroundButton})
        button->onClick.add({this, &EmployeesInfoContent::openManagerScreen});
}

void EmployeesInfoContent::openManagerScreen()
{
    UI::ScreensController::Instance()->OpenScreen(
        Game::ScreenIdentifier::EmployeesEditScreen,
        std::make_shared<Game::EmployeesScreenPayload>(Game::ScreenIdentifier::DashboardScreen), false);
}

}  // namespace Dashboard
