/*
 * Turns the player's portfolio into map records and publishes those that pass the map's filter. A
 * new portfolio rebuilds ownedVenues and then runs setData(). A changed filter runs setData()
 * alone, over the records already held.
 */
#include "map/services/owned_venues_controller.h"

#include "core/session/game_session.h"
#include "game/property/portfolio_service.h"

namespace Map {

OwnedVenuesController::OwnedVenuesController(Engine::Behaviour* mapScreenCanvasReference)
    : mapScreenCanvas(mapScreenCanvasReference),
      filteringOptions(UI::FilteringOptionsController::getData(Core::SettingsKey::MAP_FILTER,
                                                               {this, &OwnedVenuesController::setData}))
{
}

OwnedVenuesController::~OwnedVenuesController()
{
    // The filtering data hold a callback into this object, which must not be called once it is
    // gone.
    filteringOptions->RemoveCallback({this, &OwnedVenuesController::setData});
}

void OwnedVenuesController::Initialize()
{
    const auto portfolios = service<Game::IPortfolioService>()->PortfolioModel();
    portfolioSubscription = portfolios.subscribe([this](const auto& portfolio) { showOwnedVenues(portfolio); })
                                .untilHidden(mapScreenCanvas.get());
}

void OwnedVenuesController::showOwnedVenues(const std::optional<QList<Game::Portfolio::Property>>& portfolio)
{
    // No portfolio is not the same as an empty one: here the last published venues stay, while an
    // empty list goes on and clears them.
    if (!portfolio)
        return;
    // Starts from an empty list, so that properties no longer in the portfolio disappear.
    ownedVenues.emplace();
    for (const Game::Portfolio::Property& property : *portfolio)
        ownedVenues->push_back(std::make_shared<Game::OwnedVenue>(property));
    setData();
}

void OwnedVenuesController::setData()
{
    // The filter can change before the first portfolio has come. Publishing then would show an
    // empty portfolio that nobody has reported.
    if (!ownedVenues)
        return;
    using Record = const Game::OwnedVenuePtr&;
    // Every record here comes from the portfolio, so the last test is true without a look at it.
    filteredPortfolioPlayerModel.publish(filteringOptions->Filter(
        *ownedVenues,
        {.Collection = [](Record owned,
                          const QString& id) { return Game::Venues::isOfCollection(owned->Property.Venue, id); },
         .Tier = [](Record owned, int tier) { return Game::Venues::passesTier(owned->Property.Venue, tier); },
         .IsPortfolio = [](Record) { return true; }}));
}

}  // namespace Map
