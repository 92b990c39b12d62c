#pragma once
#include "engine/object/behaviour.h"
#include "game/map/owned_venue.h"
#include "game/map/venues_controller.h"
#include "ui/filters/filtering_data.h"

namespace Map {

// The player's portfolio as the map marks it. Venues() is silent until the first portfolio has come.
class OwnedVenuesController : public Game::IVenuesController<Game::OwnedVenue>,
                              public UI::IFilterable,
                              public Engine::Owner {
public:
    explicit OwnedVenuesController(Engine::Behaviour* mapScreenCanvasReference);
    ~OwnedVenuesController() override;

    // Follows the portfolio until the screen is hidden. May be called again.
    void Initialize();

    Engine::Stream<Game::OwnedVenues> Venues() const override { return filteredPortfolioPlayerModel; }
    UI::FilteringData* FilteringOptions() const override { return filteringOptions; }

private:
    void showOwnedVenues(const std::optional<QList<Game::Portfolio::Property>>& portfolio);
    void setData();

    Engine::Ref<Engine::Behaviour> mapScreenCanvas;
    UI::FilteringData* filteringOptions;
    std::optional<Game::OwnedVenues> ownedVenues;
    Engine::Replay<Game::OwnedVenues> filteredPortfolioPlayerModel;
    Engine::Slot portfolioSubscription;
};

}  // namespace Map
