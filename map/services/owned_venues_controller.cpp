#include "map/services/owned_venues_controller.h"

#include "core/session/game_session.h"
#include "game/property/portfolio_service.h"

namespace UI::Screens::Map::Controllers {

OwnedVenuesController::OwnedVenuesController(Engine::Behaviour* mapScreenCanvasReference)
    : mapScreenCanvas(mapScreenCanvasReference),
      filteringOptions(Popups::SortingAndFiltering::FilteringOptionsController::GetData(
          Services::SettingsService::SettingsKey::MAP_FILTER, {this, &OwnedVenuesController::SetData}))
{
}

OwnedVenuesController::~OwnedVenuesController()
{
    filteringOptions->RemoveCallback({this, &OwnedVenuesController::SetData});
}

void OwnedVenuesController::Initialize()
{
    const auto portfolios = service<Services::IPortfolioService>()->PortfolioModel();
    portfolioSubscription = portfolios.subscribe([this](const auto& portfolio) { ShowOwnedVenues(portfolio); })
                                .untilHidden(mapScreenCanvas.get());
}

void OwnedVenuesController::ShowOwnedVenues(const std::optional<QList<Models::Portfolio::Property>>& portfolio)
{
    if (!portfolio)
        return;
    ownedVenues.emplace();
    for (const Models::Portfolio::Property& property : *portfolio)
        ownedVenues->push_back(std::make_shared<Data::OwnedVenue>(property));
    SetData();
}

void OwnedVenuesController::SetData()
{
    if (!ownedVenues)
        return;
    using Record = const Data::OwnedVenuePtr&;
    filteredPortfolioPlayerModel.publish(filteringOptions->Filter(
        *ownedVenues,
        {.Collection = [](Record owned,
                          const QString& id) { return Models::Venues::isOfCollection(owned->Property.Venue, id); },
         .Tier = [](Record owned, int tier) { return Models::Venues::passesTier(owned->Property.Venue, tier); },
         .IsPortfolio = [](Record) { return true; }}));
}

}  // namespace UI::Screens::Map::Controllers
