#pragma once
#include "core/balance/balance_config.h"
#include "core/utils/coordinates.h"
#include "engine/async/task.h"
#include "engine/text/time_span.h"
#include "engine/ui/input/button.h"
#include "ui/text/extended_text.h"

namespace Game {
class IAgentService;
}

namespace Nearby {

// Stands on the map while a destination is picked: how long the journey would take, and the buttons that send the agent
// or leave it. It hides itself after either; after a failed dispatch it stays.
class ConfirmRelocationDialog : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, confirmBtn)
    LAYOUT_PART(Engine::Button, cancelBtn)
    LAYOUT_PART(UI::ExtendedText, relocationDurationText)

public:
    using Behaviour::Behaviour;

    void Setup(const Engine::Action<>& relocationConfirmCallback, const Engine::Action<>& relocationCancelCallback);
    // Again for every move of the destination. Without a source it shows no time.
    void Show(std::optional<Core::Coordinates> sourceLocation, Core::Coordinates target);
    Engine::Task<> ConfirmRelocation();
    void CancelRelocation();
    Engine::Button* ConfirmBtn() const { return confirmBtn; }
    bool IsSending() const { return isActive() && !confirmBtn->isInteractable(); }
    // Where the agent stands already, as it does when the picking begins, the player is told to move the map.
    bool RefusesForNothing() const;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    std::optional<Engine::TimeSpan> duration() const;
    void showDuration();
    bool isTravelling() const;
    // True when the agent is on its way.
    Engine::Task<bool> moveAgent(Engine::CancellationToken token);

    Game::IAgentService* agentService = nullptr;
    std::optional<Core::AgentConfig> config;
    std::optional<Core::Coordinates> agentCurrentLocation;
    Core::Coordinates targetLocation;
    Engine::CancellationSource CTS{this};  // of one showing
    Engine::Action<> onConfirm;
    Engine::Action<> onCancel;
};

}  // namespace Nearby
