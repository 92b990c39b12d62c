#include "dashboard/home/home_buttons.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "game/account/player_service.h"
#include "game/balance/balance_lookup.h"
#include "game/dashboard/skill_flyout_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/portfolio/employees_payload.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Dashboard::Profile {

void PropertiesController::onCreated()
{
    Behaviour::onCreated();
    propertiesButton->onClick.add({this, &PropertiesController::OpenSkillFlyout});
    service<Services::IPlayerService>()
        ->PlayerSkillsModel()
        .subscribe([this](const auto& list) { skills = list; })
        .until(this);
}

void PropertiesController::OpenSkillFlyout()
{
    const Services::BalanceConfig balance = BalanceLookup::current();
    if (!balance || !balance->Skills) {
        qCritical("Failed to open Skill due to skills data not loaded");
        return;
    }
    const auto config = Auxiliary::firstWith(balance->Skills->Name, &Models::Configs::SkillConfig::ID, skillConfigId);
    if (!config) {
        qCritical("Failed to open Skill flyout due to missed skillConfigId: %d in config", skillConfigId);
        return;
    }
    const auto skill = Auxiliary::firstWith(skills, &Models::Skills::Skill::Name, config->Name);
    if (!skill) {
        qCritical("Failed to open Skill flyout due to missed skill.Name: %s in skills", qUtf8Printable(config->Name));
        return;
    }
    ScreensController::Instance()->EnqueueFlyout(UI::FlyoutIdentifier::SkillFlyout,
                                                 std::make_shared<UI::Flyout::SkillFlyoutPayload>(*skill, *config));
}

void EmployeesInfoContent::onCreated()
{
    Behaviour::onCreated();
    for (Engine::Button* button : {manageButton, manageBackgroundButton})
        button->onClick.add({this, &EmployeesInfoContent::OpenManagerScreen});
}

void EmployeesInfoContent::OpenManagerScreen()
{
    ScreensController::Instance()->OpenScreen(
        UI::ScreenIdentifier::EmployeesEditScreen,
        std::make_shared<Employees::EmployeesScreenPayload>(UI::ScreenIdentifier::DashboardScreen), false);
}

}  // namespace UI::Screens::Dashboard::Profile
