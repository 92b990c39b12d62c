/*
 * Serves the venues around two places, the player's and the agent's, each kept by its own
 * VenuesAround. Most getters only hand on a stream of one of the two, so lists, loading and
 * failure states change inside them and not here. Venues() is the exception: it gives a list that
 * this class holds itself.
 */
#pragma once
#include "engine/async/waits.h"
#include "engine/object/behaviour.h"
#include "game/map/agent_state.h"
#include "game/map/gps_response.h"
#include "game/map/venues_controller.h"
#include "map/services/venues_around.h"
#include "ui/filters/filtering_data.h"

namespace Game {
class IAgentService;
class IGPSService;
class IPlayerService;
}  // namespace Game

namespace UI {
class ScreenCanvas;
}

namespace Map {

// Keeps the venues around the player and around the settled agent. The player's are fetched again when he has walked
// on.
class NearVenuesController : public Game::INearVenuesController, public UI::IFilterable, public Engine::Owner {
public:
    static constexpr double CHANGE_FOR_UPDATE_LOCATION_OFFSET = 50;  // metres

    explicit NearVenuesController(UI::ScreenCanvas* mapScreenCanvasReference);
    ~NearVenuesController() override;

    // Follows the services until the screen is hidden. May be called again.
    void Initialize();

    // Separate from the list behind PlayerVenuesToDisplay(), so a subscriber to one hears nothing
    // of a change in the other.
    Engine::Stream<Game::NearVenues> Venues() const override { return sortedVenues; }
    Engine::Stream<Game::NearVenues> PlayerVenuesToDisplay() const override { return player.Venues(); }
    Engine::Stream<Game::NearVenues> AgentVenuesToDisplay() const override { return agent.Venues(); }
    Engine::Stream<bool> IsPlayerVenuesLoading() const override { return player.IsLoading(); }
    Engine::Stream<bool> IsAgentVenuesLoading() const override { return agent.IsLoading(); }
    Engine::Stream<bool> HavePlayerVenuesFailed() const override { return player.HasFailed(); }
    Engine::Stream<bool> HaveAgentVenuesFailed() const override;
    Engine::Task<> ReloadVenues() override;
    // A copy of the list as it is now. It is empty before the first venues have come and again
    // once the player's place is gone.
    Game::NearVenues LastVenuesToDisplay() const override { return player.Venues().value(); }
    // Where the shown venues were fetched for, which may lag behind the player: VenuesAround sets
    // it only when it shows an answer, and keeps the last one when the place is lost. The
    // reference points into player, so copy it if it must outlast the next answer.
    const Core::Coordinates& LastVenuesPlace() const { return player.VenuesPlace(); }
    UI::FilteringData* FilteringOptions() const override { return filteringOptions; }

private:
    void onPosition(const Game::GPSResponse& response);
    void setData();
    Game::NearVenues filterProperties(const Game::NearVenues& records) const;

    Engine::Ref<UI::ScreenCanvas> mapScreenCanvas;
    Game::IPlayerService* playerService;
    Game::IPortfolioService* portfolioService;
    Game::IAgentService* agentService;
    Game::IGPSService* gpsService;
    UI::FilteringData* filteringOptions;

    VenuesAround player{VenuesAround::Whose::Player};
    VenuesAround agent{VenuesAround::Whose::Agent};
    Engine::Property<Game::NearVenues> sortedVenues{Game::NearVenues()};
    std::optional<qint32> playerLevel;
    bool isLost = false;  // the last position was an error
    Engine::Bag disposables;
};

}  // namespace Map
