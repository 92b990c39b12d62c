#include "map/venues/venues_marker_spawner.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "game/map/map_service.h"
#include "game/map/nft_config.h"
#include "game/nearby/running_trend.h"

#include <QSet>

using NFT::NFTConfig;
using UI::New::Property::PurchaseContext;

namespace UI::Screens::Map::Spawners {
namespace {

enum class Found { NearPlayer, NearAgent, InPortfolio };

Data::NearVenuePtr recordOf(const Models::Portfolio::Property& property)
{
    Models::Venues::Venue venue;
    venue.Id = property.Venue.ID;
    venue.Name = property.Venue.Name;
    venue.Address = property.Venue.Address;
    venue.Location = property.Venue.Location;
    venue.Category = property.Venue.Category;
    venue.Extras = property.Venue.Extras;
    venue.IsSpecial = property.Venue.IsSpecial;
    venue.Level = property.StateView.CurrentLevel().value_or(0);
    const Models::Shares::Share share{property.TotalShares, property.BoughtShares};
    return std::make_shared<Data::NearVenue>(std::move(venue), share, true);
}

void addMarkers(VenueMarkers& markers, const Data::NearVenuePtr& record, Found found, PurchaseContext premiumContext)
{
    namespace Kinds = Services::Map::Markers::Properties;
    const Models::Venues::Venue& venue = record->Venue;
    if (!venue.Location || !venue.Category)
        return;
    const bool isPremium = venue.Category->CollectionID == NFTConfig::COLLECTION_PREMIUM;
    if (!venue.IsSpecial && !isPremium) {
        const auto context = found == Found::NearPlayer ? PurchaseContext::Player : PurchaseContext::Agent;
        markers.Venues.push_back(std::make_shared<Kinds::VenueMapMarker>(record, context));
    }
    if (venue.IsSpecial && NFTConfig::CATEGORIES_POIs.contains(venue.Category->NameID)) {
        markers.Buildings.push_back(
            std::make_shared<Kinds::BuildingMapMarker>(record, premiumContext, found != Found::InPortfolio));
    }
    if (venue.IsSpecial && NFTConfig::CATEGORIES_AREAs.contains(venue.Category->NameID))
        markers.Areas.push_back(std::make_shared<Kinds::AreaMapMarker>(record, premiumContext));
    if (isPremium)
        markers.NonNftPremium.push_back(std::make_shared<Kinds::NonNftPremiumMapMarker>(record, premiumContext));
}

}  // namespace

VenueMarkers VenueMarkers::of(const Data::NearVenues& nearby, const Data::OwnedVenues& owned,
                              const Popups::SortingAndFiltering::FilterValues& filter, bool isFocusOnAgent)
{
    const PurchaseContext context = isFocusOnAgent ? PurchaseContext::Agent : PurchaseContext::Player;
    const Data::OwnedVenues portfolio = filter.ShowPortfolioVenues ? owned : Data::OwnedVenues();
    QSet<QString> marked;
    for (const Data::OwnedVenuePtr& venue : portfolio)
        marked += venue->Property.Venue.ID;

    VenueMarkers markers;
    QSet<QString> near;
    for (const Found side : {Found::NearPlayer, Found::NearAgent}) {
        for (const Data::NearVenuePtr& record : filter.ShowNearbyVenues ? nearby : Data::NearVenues()) {
            const bool isAgents = dynamic_cast<const Data::AgentNearVenue*>(record.get());
            if (isAgents != (side == Found::NearAgent))
                continue;
            near += record->Venue.Id;
            if (marked.contains(record->Venue.Id))
                continue;
            marked += record->Venue.Id;
            addMarkers(markers, record, side, context);
        }
    }
    // A landmark next to the player keeps its model when it is bought.
    for (const Data::OwnedVenuePtr& venue : portfolio) {
        const Found found = near.contains(venue->Property.Venue.ID) ? Found::NearAgent : Found::InPortfolio;
        addMarkers(markers, recordOf(venue->Property), found, context);
    }
    return markers;
}

VenuesMarkerSpawner::VenuesMarkerSpawner(std::function<bool()> isMapShown,
                                         const Engine::Stream<Data::NearVenues>& nearby,
                                         const Engine::Stream<Data::OwnedVenues>& owned)
    : isMapShown(std::move(isMapShown))
{
    disposables += nearby.subscribe([this](const Data::NearVenues& venues) {
        nearbyVenues = venues;
        SpawnNearby();
    });
    disposables += owned.subscribe([this](const Data::OwnedVenues& venues) {
        ownedVenues = venues;
        SpawnNearby();
    });
    disposables += RunningTrend::turns().subscribe([this](bool) { SpawnNearby(); });
    disposables += NFTConfig::Markers().subscribe([this](const auto&) { SpawnNearby(); });
}

void VenuesMarkerSpawner::SpawnNearby()
{
    if (!pass.isPending())
        pass = Engine::MainLoop::instance().nextFrame([this] { spawn(); });
}

void VenuesMarkerSpawner::spawn() const
{
    if (!isMapShown())
        return;
    const auto* const filter = Popups::SortingAndFiltering::FilteringOptionsController::ChooseData(
        Services::SettingsService::SettingsKey::MAP_FILTER);
    const bool isFocusOnAgent = service<Services::IAgentService>()->IsAgentEnabled();
    const VenueMarkers markers = VenueMarkers::of(nearbyVenues, ownedVenues, *filter, isFocusOnAgent);
    auto* const mapService = service<Services::IMapService>();
    mapService->SpawnMarkers(markers.Venues);
    mapService->SpawnMarkers(markers.Buildings);
    mapService->SpawnMarkers(markers.Areas);
    mapService->SpawnMarkers(markers.NonNftPremium);
}

}  // namespace UI::Screens::Map::Spawners
