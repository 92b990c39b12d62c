#pragma once
#include "game/account/player_summary.h"
#include "game/map/agent_models.h"
#include "ui/buttons/ad_button.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"

namespace Game {
class IAgentService;
}

namespace Nearby {

// The time until the travelling agent arrives, and the two offers to shorten it: coins end the journey, an advert takes
// some minutes off. Whoever owns the panel hides it when the agent's state says that it has arrived.
class AgentRelocationSpeedUp : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use the one for the map or for the nearby list")
    LAYOUT_PART(UI::AdButton, adSpeedUpButton)
    LAYOUT_PART(Engine::Button, coinFinish)
    LAYOUT_PART(UI::TranslatableText, adsSpeedUpText)
    LAYOUT_PART(UI::TranslatableText, coinsFinishText)
    LAYOUT_PART(UI::ExtendedText, travelTimeText)

public:
    using Behaviour::Behaviour;
    Engine::Button* CoinFinish() const { return coinFinish; }

protected:
    void onCreated() override;
    void onEnabled() override;

    Game::IAgentService* agentService = nullptr;

private:
    void followJourney(const Game::AgentState& journey);
    void showCoinOffer();
    Engine::Task<> finishTravel(qint64 amount);

    std::optional<UI::ViewMirror<Game::Agent::SpeedUpPrice>> price;  // of this showing
    std::optional<Game::PlayerBalance> balance;
    UI::Countdown countdown;
};

// On the map, where the overlay opens it and the player closes it.
class MapAgentRelocationSpeedUp : public Nearby::AgentRelocationSpeedUp {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using AgentRelocationSpeedUp::AgentRelocationSpeedUp;

    // Closing a panel that followed a dispatch, and not the status button, may bring an advert.
    void Show(Engine::Action<> closeDialogCallback, bool isStatus);
    void CloseDialog();

protected:
    void onCreated() override;

private:
    Engine::Action<> onCloseDialog;
    bool isShownFromStatus = false;
};

// In the nearby list, where it shows itself while the focus is on the travelling agent.
class NearbuyAgentRelocationSpeedUp : public Nearby::AgentRelocationSpeedUp {
    Q_OBJECT
    QML_ELEMENT

public:
    using AgentRelocationSpeedUp::AgentRelocationSpeedUp;

protected:
    void onCreated() override;
};

}  // namespace Nearby
