/*
 * Holds two small behaviours of the nearby list that derive their look from observed state. The
 * header swaps by the focus for as long as it exists, hidden or not, while the highlight watches
 * its toggle during each showing and recolours the graphic.
 */
#include "nearby/list/list_header.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/map/agent_service.h"
#include "ui/styles/image_style_layout.h"

namespace Nearby {

void SwappableFlyoutHeader::onCreated()
{
    Behaviour::onCreated();
    const auto* const agentService = service<Game::IAgentService>();
    Engine::combineLatest(agentService->IsFocusOnAgent(), agentService->AgentState().stream())
        .subscribe([this](const auto& latest) {
            const auto& [isOnAgent, state] = latest;
            defaultHeader->setActive(!isOnAgent);
            relocateAgentHeader->setActive(isOnAgent);
            // An agent whose state is not known yet cannot be sent on either.
            relocateAgentButton->setInteractable(state && state->IsSettled());
        })
        .until(this);
}

void ToggleHighlight::onEnabled()
{
    Behaviour::onEnabled();
    // Watched, since a toggle that follows the focus is set without telling.
    Engine::watch([toggle = get<Engine::Toggle>()] {
        return toggle->isChecked();
    }).subscribe([this](bool isOn) {
          HighlightToggle(isOn);
      }).untilHidden(this);
}

void ToggleHighlight::HighlightToggle(bool isOn)
{
    using Core::ColorStyleID;
    // The cast gives null for a graphic of another type, and such a toggle keeps its colour.
    if (auto* const target = dynamic_cast<UI::ImageStyleLayout*>(get<Engine::Toggle>()->graphic))
        target->SetStyle(isOn ? ColorStyleID::MainHighlight : ColorStyleID::BgLayer01);
}

}  // namespace Nearby
