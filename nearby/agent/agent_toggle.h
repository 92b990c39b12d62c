#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/input/toggle.h"
#include "ui/locale/translatable_text.h"

namespace Game {
class IAgentService;
}

namespace Nearby {

// Shows and switches whether the player looks at the own place or at the agent.
class AgentToggle : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, prevButton)
    LAYOUT_PART(Engine::Button, nextButton)
    LAYOUT_PART(Engine::Toggle, playerToggle)
    LAYOUT_PART(Engine::Toggle, agentToggle)
    OPTIONAL_PART(Engine::Behaviour, agentActive)
    OPTIONAL_PART(Engine::Behaviour, agentInactive)

public:
    using Behaviour::Behaviour;

    // They follow a switch made here, not one made elsewhere.
    Engine::Action<> OnAgentSwitch;
    Engine::Action<> OnPlayerSwitch;

    void Init(const Engine::Action<>& onAgentSwitch, const Engine::Action<>& onPlayerSwitch);
    void SetAgentState(bool flag);
    void SetPlayerState(bool flag) { SetAgentState(!flag); }
    void ToggleAgent();

protected:
    void onCreated() override;
    void onEnabled() override;
    virtual void showFocus(bool isOnAgent);

private:
    Game::IAgentService* agentService = nullptr;
};

// The same in the nearby list, whose title it writes.
class AgentToggleNearBuy : public Nearby::AgentToggle {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, agentTitle)
    LAYOUT_PART(UI::TranslatableText, agentDescription)

public:
    using AgentToggle::AgentToggle;
    void ToggleAgentText(bool isEnabled);

protected:
    void showFocus(bool isOnAgent) override;
};

}  // namespace Nearby
