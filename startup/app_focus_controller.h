#pragma once
#include "core/config/remote/collect_rent_config.h"
#include "core/templates/singleton.h"
#include "engine/async/cancellation.h"
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"
#include "game/account/player_profile.h"
#include "game/account/player_summary.h"
#include "game/dashboard/welcome_back.h"
#include "portfolio/rent/rent_greeting.h"

namespace Startup {

// Follows the player leaving the program and coming back: tells it on, reports how the player stands at the end of a
// session, and welcomes back with the rent that has come in meanwhile. A UISequence stands on the same object.
class AppFocusController : public Engine::Behaviour,
                           public Core::Singleton<AppFocusController>,
                           public Game::IWelcomeBack {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

    // Reads the remote configuration. Nobody is welcomed back before it was called.
    void Initialize() override;

    Engine::Event<bool> OnFocus;  // true when the player is back

protected:
    void onCreated() override;
    void onFocusChanged(bool focused) override;

private:
    void reportSessionEnd() const;
    // Once for each return.
    void decideWelcome();
    Engine::Task<> welcome(Engine::Task<> before);
    Portfolio::RentGreeting::Check openCashRecovery();

    Engine::CancellationSource CTS{this};
    std::optional<Core::CollectRentConfig> collectRentConfig;
    Engine::DateTime leftAt;
    bool isInitialized = false;
    bool isWelcomeDue = false;  // since a long absence, until its popups were offered
    Engine::Task<> lastWelcome;
    Portfolio::RentGreeting rentGreeting;
    std::optional<Game::PlayerSummary> playerSummary;
    std::optional<Game::Profile::PlayerProfile> playerProfile;
};

}  // namespace Startup
