#pragma once
#include "behaviour.h"
#include "cancellation.h"
#include "event.h"
#include "player_profile.h"
#include "player_summary.h"
#include "singleton.h"

#include <optional>

// Follows the player leaving the program and coming back: tells it on, and reports how the player stands at the end of a
// session.
class AppFocusController : public Engine::Behaviour, public Templates::Singleton<AppFocusController> {
    Q_OBJECT
    QML_ELEMENT
public:
    using Engine::Behaviour::Behaviour;

    Engine::Event<bool> OnFocus;  // true when the player is back

protected:
    void onCreated() override;
    void onFocusChanged(bool focused) override;

private:
    void reportSessionEnd() const;

    std::optional<Models::Summary::PlayerSummary> playerSummary;
    std::optional<Models::Profile::PlayerProfile> playerProfile;
};
