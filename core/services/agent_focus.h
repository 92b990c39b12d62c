#pragma once

namespace Services {

// What the interface asks about the player's agent. The agent service answers.
class IAgentFocus {
public:
    virtual ~IAgentFocus() = default;
    // The map looks at the agent, and not at the player.
    virtual bool IsAgentEnabled() const = 0;
};

}  // namespace Services
