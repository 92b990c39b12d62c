/*
 * Lets two toggles and two arrow buttons switch the focus between player and agent. Their handlers
 * all end in SetAgentState, which passes the change to the agent service and then runs the
 * matching callback. The display takes the other way round: it follows the service's focus stream
 * while enabled, so a switch made elsewhere shows here too.
 */
#include "nearby/agent/agent_toggle.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"

namespace Nearby {

void AgentToggle::onCreated()
{
    Behaviour::onCreated();
    agentService = service<Game::IAgentService>();
    agentToggle->onValueChanged.add({this, &AgentToggle::SetAgentState});
    playerToggle->onValueChanged.add({this, &AgentToggle::SetPlayerState});
    // With two sides, a step back and a step forward lead to the same place.
    prevButton->onClick.add({this, &AgentToggle::ToggleAgent});
    nextButton->onClick.add({this, &AgentToggle::ToggleAgent});
}

void AgentToggle::onEnabled()
{
    Behaviour::onEnabled();
    agentService->IsFocusOnAgent().subscribe([this](bool isOnAgent) { showFocus(isOnAgent); }).untilHidden(this);
}

void AgentToggle::Init(const Engine::Action<>& onAgentSwitch, const Engine::Action<>& onPlayerSwitch)
{
    OnAgentSwitch = onAgentSwitch;
    OnPlayerSwitch = onPlayerSwitch;
}

void AgentToggle::showFocus(bool isOnAgent)
{
    if (agentActive)
        agentActive->setActive(isOnAgent);
    if (agentInactive)
        agentInactive->setActive(!isOnAgent);
    // Set silently, or showing the focus would come back through onValueChanged as a switch by the
    // player.
    agentToggle->setCheckedSilently(isOnAgent);
    playerToggle->setCheckedSilently(!isOnAgent);
}

void AgentToggle::SetAgentState(bool flag)
{
    // One switch can arrive twice: the agent toggle going on gives true, and the player toggle
    // going off gives !false, true again. A value that already holds ends here, without a
    // callback.
    if (flag == agentService->IsAgentEnabled())
        return;
    agentService->SetFocusOnAgent(flag);
    (flag ? OnAgentSwitch : OnPlayerSwitch)();
}

void AgentToggle::ToggleAgent() { SetAgentState(!agentService->IsAgentEnabled()); }

void AgentToggleNearBuy::showFocus(bool isOnAgent)
{
    AgentToggle::showFocus(isOnAgent);
    ToggleAgentText(isOnAgent);
}

void AgentToggleNearBuy::ToggleAgentText(bool isEnabled)
{
    // The title names the present state, the description the switch on offer: agent_on_title goes
    // with agent_turn_off.
    agentTitle->SetKey(isEnabled ? QStringLiteral("agent_on_title") : QStringLiteral("agent_off_title"));
    agentDescription->SetKey(isEnabled ? QStringLiteral("agent_turn_off") : QStringLiteral("agent_turn_on"));
}

}  // namespace Nearby
