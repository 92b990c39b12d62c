#pragma once
#include "engine/async/task.h"
#include "engine/object/behaviour.h"
#include "game/map/agent_state.h"
#include "game/map/gps_response.h"
#include "game/map/venues_controller.h"
#include "game/property/portfolio_service.h"
#include "ui/filters/filtering_data.h"

#include <set>

namespace Services {
class IAgentService;
class IGPSService;
class ILocationService;
class IPlayerService;
class IVenuesService;
}  // namespace Services

namespace UI::Screens {
class ScreenCanvas;
}

namespace UI::Screens::Map::Controllers {

// Keeps the venues around the player and around the settled agent, each with its shares, its level and whether the
// player owns it. A side is fetched again when the player has walked on, when the agent's state is told, and when one
// of its venues was traded. A failed fetch tells the player and empties its side.
class NearVenuesController : public INearVenuesController,
                             public Popups::SortingAndFiltering::IFilterable,
                             public Engine::Owner {
public:
    static constexpr double CHANGE_FOR_UPDATE_LOCATION_OFFSET = 50;  // metres

    // Fetches use the screen's token.
    explicit NearVenuesController(ScreenCanvas* mapScreenCanvasReference);
    ~NearVenuesController() override;

    // Follows the services until the screen is hidden. May be called again.
    void Initialize();

    Engine::Stream<Data::NearVenues> Venues() const override { return sortedVenues; }
    Engine::Stream<Data::NearVenues> PlayerVenuesToDisplay() const override { return player.venues; }
    Engine::Stream<Data::NearVenues> AgentVenuesToDisplay() const override { return agent.venues; }
    Engine::Stream<bool> IsPlayerVenuesLoading() const override { return player.isLoading; }
    Engine::Stream<bool> IsAgentVenuesLoading() const override { return agent.isLoading; }
    Data::NearVenues LastVenuesToDisplay() const override { return player.venues.value(); }
    Popups::SortingAndFiltering::FilteringData* FilteringOptions() const override { return filteringOptions; }

private:
    using Portfolio = std::optional<Services::IPortfolioService::Properties>;

    struct Side {
        Engine::Property<Data::NearVenues> venues{Data::NearVenues()};
        Engine::Property<bool> isLoading{false};
        // Fetches are numbered, so that an answer never replaces a newer one.
        int lastStarted = 0;
        int lastApplied = 0;
        std::set<int> running;

        bool holds(const QString& venueId) const;
        bool isTouchedBy(const Portfolio& portfolio) const;
    };

    void onPosition(const Services::GPS::GPSResponse& response);
    Engine::Task<> onVenueUpdated(QString venueId);
    Engine::Task<> onPortfolio(Portfolio portfolio);
    Engine::Task<> UpdateNearbyAgent(Services::AgentStatePtr state);
    void ClearAgentNearVenues();
    Engine::Task<> refreshPlayerInPlace();
    Engine::Task<> refresh(Side* side, std::optional<Models::GPS::Coordinates> coordinates);
    Engine::Task<Data::NearVenues> fetch(const Side* side, std::optional<Models::GPS::Coordinates> coordinates);
    Engine::Task<Portfolio> latestPortfolio(Engine::CancellationToken token);
    void SetData();
    Data::NearVenues FilterProperties(const Data::NearVenues& records) const;

    Engine::Ref<ScreenCanvas> mapScreenCanvas;
    Services::IVenuesService* venuesService;
    Services::IPlayerService* playerService;
    Services::IPortfolioService* portfolioService;
    Services::IAgentService* agentService;
    Services::ILocationService* locationService;
    Services::IGPSService* gpsService;
    Popups::SortingAndFiltering::FilteringData* filteringOptions;

    Side player;
    Side agent;
    Engine::Property<Data::NearVenues> sortedVenues{Data::NearVenues()};
    std::optional<qint32> playerLevel;
    Services::AgentStatePtr cachedAgentState;
    Models::GPS::Coordinates lastCoordinates;
    Engine::Bag disposables;
};

}  // namespace UI::Screens::Map::Controllers
