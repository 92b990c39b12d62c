#pragma once
#include "core/balance/configs_service.h"
#include "game/map/agent_state.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/identifiers.h"
#include "map/buttons/tasks_button.h"
#include "map/opening/begin_sequence.h"
#include "map/screen/map_loading_ui.h"
#include "map/venues/chests_controller.h"
#include "nearby/agent/agent_relocate_ui.h"
#include "nearby/trends/trend_info_content.h"
#include "rewards/lootboxes/promotion/open_promoted_lootboxes_button.h"
#include "ui/animation/fading_transition.h"
#include "ui/location/location_dialogs.h"
#include "ui/navigation/flyout/flyout.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Game {
class IAgentService;
class IGPSService;
class ILocationService;
class IMapService;
}  // namespace Game

namespace Map {

class NearVenuesController;
class OwnedVenuesController;
class VenuesMarkerSpawner;

// The main screen: the buttons around the map, which itself lies below all screens and is reached by IMapService. Each
// visit sets the map up at the first usable position, the player's or else the agent's, and until then says what is in
// the way.
class MapScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Map::MapLoadingUI, loadingScreen)
    LAYOUT_PART(UI::LocationDialogs, locationDialogs)
    LAYOUT_PART(Map::BeginSequence, beginSequence)
    LAYOUT_PART(UI::FadingTransition, mapFadingUIContainer)
    LAYOUT_PART(Nearby::AgentRelocateUI, agentRelocateUI)
    LAYOUT_PART(Nearby::TrendInfoContent, trendInfoContent)
    LAYOUT_PART(Rewards::OpenPromotedLootboxesButton, openPromotedLootboxesButton)
    LAYOUT_PART(Map::TasksButton, tasksButton)
    LAYOUT_PART(Engine::Button, filterButton)
    LAYOUT_PART(Engine::Behaviour, filterMark)  // shown while the filter hides something
    LAYOUT_PART(Engine::Button, goToRankingButton)
    LAYOUT_PART(Engine::Button, goToAuctionButton)
    LAYOUT_PART(Engine::Behaviour, auctionLoader)
    LAYOUT_PART(Engine::Button, landPopupButton)
    LAYOUT_PART(Engine::Button, arModeButton)

public:
    using Payload = Game::MapScreenPayload;

    static constexpr QLatin1String LEVEL_TIP_KEY{"marketplace_locked_label"};
    static constexpr QSizeF LEVEL_TIP_SIZE{600, 110};
    static constexpr QPointF LEVEL_TIP_OFFSET{0, 110};

    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override;
    void OnWillEnter(const Game::ScreenPayloadPtr& given) override;
    void OnReopened(const Game::ScreenPayloadPtr& given) override;
    void OnWillExit() override;
    void OnExit() override;

    bool IsMarketplaceLocked() const { return marketplaceUnlockLevel.value_or(0) > 0; }
    // What another screen comes back with: the map as the player leaves it.
    static Game::ScreenPayloadPtr BackPayload();

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    void askForNews();
    void enter(const Game::ScreenPayloadPtr& given);
    void followPosition();
    void chooseFirstStep(const Game::ScreenPayloadPtr& given);
    Engine::Task<> finishEntry(bool greets, Engine::CancellationToken token);
    Engine::Task<> onGPSResponseUpdated(Game::GPSResponsePtr response, Game::AgentStatePtr agentState,
                                        bool isFocusOnAgent);
    void setError(const Game::GPSResponse& response);
    void initMap(const Core::Coordinates& coordinates);
    void runOnMapOpened();
    void setMarkersClickable(bool areClickable) const;
    void setUIContentVisibility(bool visible);
    void resetFilters() const;

    // --- The two lists; in map_screen_lists.cpp
    void initFlyout();
    void openFlyout(Game::FlyoutIdentifier list);
    Game::PayloadPtr nearbyListPayload();
    void onFlyoutState(UI::FlyoutState state);
    void closeSpawnedFlyout();

    // --- Buttons and widgets; in map_screen_buttons.cpp
    void bindButtons();
    void followWidgets();
    void setUpTrend(const Game::Categories::CategoriesTrendPtr& trends, const Core::BalanceConfig& balance);
    void openFilteringFlyout();
    void goToRanking();
    Engine::Task<> goToAuction();
    void onLandPopupOpened();
    Engine::Task<> initializeARButton(Engine::CancellationToken token);
    Engine::Task<> onArModeSwitched();

    Game::IMapService* mapService = nullptr;
    Game::IAgentService* agentService = nullptr;
    Game::IGPSService* gpsService = nullptr;
    Game::ILocationService* locationService = nullptr;

    std::shared_ptr<NearVenuesController> nearVenuesController;
    std::shared_ptr<OwnedVenuesController> ownedVenuesController;
    ChestsController chestsController;
    std::shared_ptr<VenuesMarkerSpawner> venuesMarkerSpawner;

    std::shared_ptr<Payload> payload;  // the last one of its own kind
    Engine::Bag disposables;           // of one visit
    std::function<void()> onMapOpenedCallback;
    Engine::Ref<UI::Flyout> flyout;
    Engine::Bag flyoutStates;
    int positionReports = 0;
    Game::ResponseError lastHandledGpsResponse = Game::ResponseError::None;
    std::optional<qint64> marketplaceUnlockLevel;  // 0 once the player has reached it; unknown at first
    bool isMapScreenCanvasLoaded = false;
    std::optional<Engine::DateTime> newsAskedAt;  // nothing before the first entry
    bool isUIContentWanted = true;
    bool isAgentInitialized = false;
    bool isGuest = false;
};

}  // namespace Map
