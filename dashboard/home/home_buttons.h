/*
 * Declares two button groups of the dashboard: one looks up a skill when pressed, the other only
 * navigates.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/account/player_skills.h"

namespace Dashboard {

// Offers the skill with which more venues can be owned.
class PropertiesController : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, propertiesButton)
    Q_PROPERTY(int skillConfigId MEMBER skillConfigId FINAL)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    void openSkillFlyout();

    // Can be set from QML. It is read at each press, so a change counts from the next one.
    int skillConfigId = 2;
    // The latest list from the player service, empty until it answers; a press before that only
    // logs.
    QList<Game::Skill> skills;
};

// Leads to the employees.
class EmployeesInfoContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, manageButton)
    LAYOUT_PART(Engine::Button, manageBackgroundButton)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    void openManagerScreen();
};

}  // namespace Dashboard
