#pragma once
#include "core/utils/retry.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/ad_button.h"
#include "ui/countdown/countdown.h"

namespace Services {
class IAgentService;
}

namespace UI::Agent {

// The time until the travelling agent arrives, and the two offers to shorten it: coins end the journey, an advert takes
// some minutes off. Whoever owns the panel hides it when the agent's state says that it has arrived.
class AgentRelocationSpeedUp : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use the one for the map or for the nearby list")
    LAYOUT_PART(UI::Buttons::AdButton, adSpeedUpButton)
    LAYOUT_PART(Engine::Button, coinFinish)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, adsSpeedUpText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, coinsFinishText)
    LAYOUT_PART(UI::ExtendedText, travelTimeText)

public:
    using Behaviour::Behaviour;
    virtual void CloseDialog() { setActive(false); }
    // Coins are on their way for the rest of the journey.
    bool IsFinishing() const { return isFinishing; }
    // While a travel card is being spent on the journey, no coins can be.
    void SetCardInUse(bool inUse);

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

    // Shows the panel, and fetches the arrival and the price. A later call or hiding the panel ends it.
    Engine::Task<> Show();

    Services::IAgentService* agentService = nullptr;

private:
    Engine::Task<> UpdateSpeedUpPrice(Engine::CancellationToken token);
    Engine::Task<bool> askPriceAgain(Engine::CancellationToken token);
    void countDownTo(const Engine::DateTime& arrival);
    Engine::Task<bool> askForArrival();
    void showCoinOffer();
    Engine::Task<> FinishTravel();
    Engine::Task<> onVideoPaid();

    std::optional<qint64> coinsToFinish;  // none until the price of this opening is known
    std::optional<qint64> coins;
    bool isFinishing = false;
    bool isCardInUse = false;
    Countdown countdown;
    Auxiliary::Retry priceRetry;
    Engine::CancellationSource shown{this};    // until the panel is hidden
    Engine::CancellationSource opening{this};  // until then, or until the next Show
};

// On the map, where the overlay opens it and the player closes it.
class MapAgentRelocationSpeedUp : public UI::Agent::AgentRelocationSpeedUp {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using AgentRelocationSpeedUp::AgentRelocationSpeedUp;

    // Closing a panel that followed a dispatch, and not the status button, may bring an advert.
    Engine::Task<> Show(Engine::Action<> closeDialogCallback, bool isStatus);
    void CloseDialog() override;

protected:
    void onCreated() override;

private:
    Engine::Action<> onCloseDialog;
    bool isShownFromStatus = false;
};

// In the nearby list, where it shows itself while the focus is on the travelling agent.
class NearbuyAgentRelocationSpeedUp : public UI::Agent::AgentRelocationSpeedUp {
    Q_OBJECT
    QML_ELEMENT

public:
    using AgentRelocationSpeedUp::AgentRelocationSpeedUp;

protected:
    void onCreated() override;
};

}  // namespace UI::Agent
