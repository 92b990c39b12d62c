#pragma once
#include "game/map/agent_state.h"
#include "game/nearby/near_venues_list_payload.h"
#include "nearby/agent/agent_toggle.h"
#include "nearby/list/venue_rows.h"
#include "ui/avatars/player_avatar.h"
#include "ui/lists/buttons/flyout_functional_buttons.h"
#include "ui/lists/load_failure.h"
#include "ui/location/location_dialogs.h"
#include "ui/navigation/flyout/flyout_content.h"

namespace Platform {
class ScreenLoadAnalyticLogger;
}
namespace Game {
class IGPSService;
}

namespace Nearby {

// The venues around the player, or around the agent while the focus is there. The list is filled anew only when venues
// come or go, or when its order or filter changes; changed figures reach the rows through their models.
class NearVenuesListFlyout : public UI::FlyoutContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Nearby::AgentToggle, agentToggle)
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(Engine::Button, relocateButton)
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_PART(UI::FlyoutFunctionalButtons, functionalButtons)
    LAYOUT_PART(Engine::Behaviour, emptyListInfo)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(UI::LocationDialogs, locationDialogs)
    LAYOUT_TEMPLATE(venueItemPrefab)

public:
    using Payload = Game::NearVenuesListPayload;
    static constexpr double POOL_LIST_BOTTOM_PADDING = 650;

    using FlyoutContent::FlyoutContent;
    int Identifier() const override;
    Game::PopupIdentifier SortingFlyoutIdentifier() const override;

    // Fills the list of the side that has the focus.
    void ShowContent();

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onDestroyed() override;
    void onOpened() override;

private:
    std::shared_ptr<Payload> payload() const { return Game::payloadAs<Payload>(PayloadData()); }
    void tellMap(std::function<void()> Payload::*action) const;
    void followEmptiness();
    void focusOnPlayer();
    void focusOnAgent();
    using Merge = bool (Game::NearVenuesViewModel::*)(const Game::NearVenues&);
    // Whether the list has to be filled anew, with what came for the player or for the agent.
    bool takeVenues(bool isLoading, bool hasFailed, const Game::NearVenues& venues, const VenueRows::Rows& rows,
                    Merge merge, Platform::ScreenLoadAnalyticLogger& load);
    // False while there is nothing to show but that venues are on their way.
    bool showLoading(bool isLoading, bool hasFailed, const VenueRows::Rows& rows);
    void hideContentForTravelingAgent(bool shouldHideContent);
    void reportList(bool ofAgent, const Core::Coordinates& at) const;
    void onGPSResponseUpdated(const Game::GPSResponsePtr& response, const Game::AgentStatePtr& agentState,
                              bool isFocusOnAgent);
    void relocateButtonClick();
    // What changes around a player who walks does not take him away from where he reads.
    void renewContent();

    Game::IAgentService* agentService = nullptr;
    Game::IGPSService* gpsService = nullptr;
    Game::NearVenuesViewModel venuesViewModel;
    std::optional<qint32> playerLevel;
    bool forceReload = false;
    UI::ScrollSteps scrollSteps;
    Engine::Property<bool> isListEmpty{false};
    Engine::Property<bool> shouldShowEmptyListInfo{true};
    Engine::Property<bool> areVenuesLoading{false};
    Engine::Bag rxSubscriptions;
    Engine::Slot focusedSubscription;
    std::shared_ptr<Platform::ScreenLoadAnalyticLogger> playerListLoad;
    std::shared_ptr<Platform::ScreenLoadAnalyticLogger> agentListLoad;
};

}  // namespace Nearby
