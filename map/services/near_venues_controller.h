#pragma once
#include "engine/async/waits.h"
#include "engine/object/behaviour.h"
#include "game/map/agent_state.h"
#include "game/map/gps_response.h"
#include "game/map/venues_controller.h"
#include "map/services/venues_around.h"
#include "ui/filters/filtering_data.h"

namespace Services {
class IAgentService;
class IGPSService;
class IPlayerService;
}  // namespace Services

namespace UI::Screens {
class ScreenCanvas;
}

namespace UI::Screens::Map::Controllers {

// Keeps the venues around the player and around the settled agent. The player's are fetched again when he has walked
// on.
class NearVenuesController : public INearVenuesController,
                             public Popups::SortingAndFiltering::IFilterable,
                             public Engine::Owner {
public:
    static constexpr double CHANGE_FOR_UPDATE_LOCATION_OFFSET = 50;  // metres

    explicit NearVenuesController(ScreenCanvas* mapScreenCanvasReference);
    ~NearVenuesController() override;

    // Follows the services until the screen is hidden. May be called again.
    void Initialize();

    Engine::Stream<Data::NearVenues> Venues() const override { return sortedVenues; }
    Engine::Stream<Data::NearVenues> PlayerVenuesToDisplay() const override { return player.Venues(); }
    Engine::Stream<Data::NearVenues> AgentVenuesToDisplay() const override { return agent.Venues(); }
    Engine::Stream<bool> IsPlayerVenuesLoading() const override { return player.IsLoading(); }
    Engine::Stream<bool> IsAgentVenuesLoading() const override { return agent.IsLoading(); }
    Engine::Stream<bool> HavePlayerVenuesFailed() const override { return player.HasFailed(); }
    Engine::Stream<bool> HaveAgentVenuesFailed() const override { return agent.HasFailed(); }
    Engine::Task<> ReloadVenues() override { return Engine::whenAll({player.Load(), agent.Load()}); }
    Data::NearVenues LastVenuesToDisplay() const override { return player.Venues().value(); }
    const Models::GPS::Coordinates& LastVenuesPlace() const { return player.VenuesPlace(); }
    Popups::SortingAndFiltering::FilteringData* FilteringOptions() const override { return filteringOptions; }

private:
    void onPosition(const Services::GPS::GPSResponse& response);
    void SetData();
    Data::NearVenues FilterProperties(const Data::NearVenues& records) const;

    Engine::Ref<ScreenCanvas> mapScreenCanvas;
    Services::IPlayerService* playerService;
    Services::IPortfolioService* portfolioService;
    Services::IAgentService* agentService;
    Services::IGPSService* gpsService;
    Popups::SortingAndFiltering::FilteringData* filteringOptions;

    VenuesAround player{VenuesAround::Whose::Player};
    VenuesAround agent{VenuesAround::Whose::Agent};
    Engine::Property<Data::NearVenues> sortedVenues{Data::NearVenues()};
    std::optional<qint32> playerLevel;
    bool isLost = false;  // the last position was an error
    Engine::Bag disposables;
};

}  // namespace UI::Screens::Map::Controllers
