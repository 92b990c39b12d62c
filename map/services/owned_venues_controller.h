#pragma once
#include "engine/object/behaviour.h"
#include "game/map/owned_venue.h"
#include "game/map/venues_controller.h"
#include "ui/filters/filtering_data.h"

namespace UI::Screens::Map::Controllers {

// The player's portfolio as the map marks it. Venues() is silent until the first portfolio has come.
class OwnedVenuesController : public IVenuesController<Data::OwnedVenue>,
                              public Popups::SortingAndFiltering::IFilterable,
                              public Engine::Owner {
public:
    explicit OwnedVenuesController(Engine::Behaviour* mapScreenCanvasReference);
    ~OwnedVenuesController() override;

    // Follows the portfolio until the screen is hidden. May be called again.
    void Initialize();

    Engine::Stream<Data::OwnedVenues> Venues() const override { return filteredPortfolioPlayerModel; }
    Popups::SortingAndFiltering::FilteringData* FilteringOptions() const override { return filteringOptions; }

private:
    void ShowOwnedVenues(const std::optional<QList<Models::Portfolio::Property>>& portfolio);
    void SetData();

    Engine::Ref<Engine::Behaviour> mapScreenCanvas;
    Popups::SortingAndFiltering::FilteringData* filteringOptions;
    std::optional<Data::OwnedVenues> ownedVenues;
    Engine::Replay<Data::OwnedVenues> filteredPortfolioPlayerModel;
    Engine::Slot portfolioSubscription;
};

}  // namespace UI::Screens::Map::Controllers
