#pragma once
#include "game/map/map_service.h"
#include "nearby/agent/agent_relocation_speed_up.h"
#include "nearby/agent/confirm_relocation_dialog.h"
#include "rewards/inventory/inventory_controller.h"

namespace Nearby {

enum class UIStates : int {
    InitState = 0,  // finds out which of the next three holds
    AgentNotInitialized = 1,
    AgentSettled = 2,
    SetAgentDestination = 3,
    AgentTravelling = 4,
    RelocatingAgentSpeedup = 5,
    RelocateAgentToPosition = 6,
};

// The agent's side of the map screen: picking a destination, following the journey, speeding it up. Its layout is
// AgentOverlay.
//
// A pushed state is entered inside the pushing call, after all of the state before was cleared. What a state listens to
// speaks from the next frame on, so a state never leaves inside its own entry.
class AgentRelocateUI : public Engine::Behaviour, public Game::IFreeClaimable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, relocateButton)
    LAYOUT_PART(Engine::Button, relocationStatusButton)
    LAYOUT_PART(Nearby::ConfirmRelocationDialog, confirmRelocationDialog)
    LAYOUT_PART(Nearby::MapAgentRelocationSpeedUp, relocationSpeedUpDialog)
    LAYOUT_PART(Engine::Behaviour, cardSlot)  // where a travel card is offered
    // The closest zoom at which a destination is picked.
    Q_PROPERTY(float setRelocationDestinationZoomValue MEMBER setRelocationDestinationZoomValue FINAL)

public:
    static constexpr QLatin1String AGENT_ARRIVED_KEY{"agent_arrived"};

    using Behaviour::Behaviour;

    // The switch of the map screen's own controls.
    void Init(const Engine::Action<bool>& mapUIVisibility) { setMapUIVisibility = mapUIVisibility; }
    void ResetState() { uiState.publish(UIStates::InitState); }
    // Offers this destination until the player moves the map.
    void RelocateAgentToPosition(const Core::Coordinates& coordinates);
    // Picking begins at the agent.
    void SetAgentRelocate();
    // Picking begins where the map is.
    void OnRelocateButtonClick();
    void OnRelocateClicked();
    void OnRelocateStatusClick();
    UIStates CurrentUIState() const { return currentUIState; }
    bool IsPicking() const
    {
        return currentUIState == UIStates::SetAgentDestination || currentUIState == UIStates::RelocateAgentToPosition;
    }

    Server::CardType FreeClaimType() const override { return Server::CardType::AGENT_INSTANT_TRAVEL; }
    Game::IInventoryController& InventoryController() override { return inventory; }
    Engine::Task<bool> OnCardClaimed(Game::CardPtr card);

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    // Until the state is left.
    template <class T, class F>
    void listen(const Engine::Stream<T>& stream, F handler);
    // What cancelling returns to.
    struct Before {
        Game::MapUpdateParams Camera;
        bool WasOnAgent = false;
    };
    std::optional<Before> present() const;
    void beginPicking(UIStates picking);
    void onUIStateUpdate(UIStates nextState);
    void clearState();

    void enterInit();
    void enterNotInitialized();
    void enterSettled();
    void enterPicking(std::optional<Core::Coordinates> target);
    void proposeDestination(const Core::Coordinates& destination);
    void enterTravelling();
    void enterSpeedUp();
    static void showFinishedRelocationToast();
    void offerCard();
    void withdrawCard();

    Game::IAgentService* agentService = nullptr;
    Game::IMapService* mapService = nullptr;
    Rewards::InventoryController inventory;
    Engine::Action<bool> setMapUIVisibility;
    float setRelocationDestinationZoomValue = 16.9f;

    Engine::Replay<UIStates> uiState;
    UIStates currentUIState = UIStates::InitState;
    Engine::Bag disposables;
    Engine::CancellationSource CTS{this};  // until the overlay is hidden
    Engine::Property<bool> agentMapMarkerVisibility{false};
    Engine::Slot agentPositionMarkerSubscription;

    std::optional<Before> beforePicking;
    std::optional<Core::Coordinates> agentRelocationTarget;
    Core::Coordinates destinationCoords;  // of a travel card
    bool isCardOffered = false;
    bool isStatusBtn = false;
    bool isAutomaticDispatch = false;
};

}  // namespace Nearby
