/*
 * Turns the lists of nearby and owned venues into map markers and hands them to the map service. A
 * change of either list, of the running trend or of the marker config asks for a pass in the next
 * frame. That pass reads the map filter and whether the agent is enabled, sorts the venues by kind
 * and sends one list per kind. Both venue lists are kept between passes, so a change of one is
 * combined with the last known state of the other.
 */
#include "map/venues/venues_marker_spawner.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "game/map/map_service.h"
#include "game/map/nft_config.h"
#include "game/nearby/running_trend.h"

#include <QSet>

using Game::NFTConfig;
using Game::PurchaseContext;

namespace Map {
namespace {

// Where a record was found. It sets the purchase context of plain venues and the last argument of
// the building markers.
enum class Found { NearPlayer, NearAgent, InPortfolio };

// Copies an owned property into the shape of a nearby record, so that addMarkers can treat both
// alike. A property without a current level gets level 0.
Game::NearVenuePtr recordOf(const Game::Portfolio::Property& property)
{
    Game::Venues::Venue venue;
    venue.Id = property.Venue.ID;
    venue.Name = property.Venue.Name;
    venue.Address = property.Venue.Address;
    venue.Location = property.Venue.Location;
    venue.Category = property.Venue.Category;
    venue.Extras = property.Venue.Extras;
    venue.IsSpecial = property.Venue.IsSpecial;
    venue.Level = property.StateView.CurrentLevel().value_or(0);
    const Game::Share share{property.TotalShares, property.BoughtShares};
    return std::make_shared<Game::NearVenue>(std::move(venue), share, true);
}

void addMarkers(VenueMarkers& markers, const Game::NearVenuePtr& record, Found found, PurchaseContext premiumContext)
{
    const Game::Venues::Venue& venue = record->Venue;
    // Without a location there is no place for a marker, and without a category its kind can't be
    // told.
    if (!venue.Location || !venue.Category)
        return;
    // The checks below don't exclude each other. A special premium venue with a category in
    // CATEGORIES_POIs gets a building marker and a premium one; a premium venue that is not
    // special gets the premium one alone.
    const bool isPremium = venue.Category->CollectionID == NFTConfig::COLLECTION_PREMIUM;
    if (!venue.IsSpecial && !isPremium) {
        const auto context = found == Found::NearPlayer ? PurchaseContext::Player : PurchaseContext::Agent;
        markers.Venues.push_back(std::make_shared<VenueMapMarker>(record, context));
    }
    if (venue.IsSpecial && NFTConfig::CATEGORIES_POIs.contains(venue.Category->NameID)) {
        markers.Buildings.push_back(
            std::make_shared<BuildingMapMarker>(record, premiumContext, found != Found::InPortfolio));
    }
    if (venue.IsSpecial && NFTConfig::CATEGORIES_AREAs.contains(venue.Category->NameID))
        markers.Areas.push_back(std::make_shared<AreaMapMarker>(record, premiumContext));
    if (isPremium)
        markers.NonNftPremium.push_back(std::make_shared<NonNftPremiumMapMarker>(record, premiumContext));
}

}  // namespace

VenueMarkers VenueMarkers::Of(const Game::NearVenues& nearby, const Game::OwnedVenues& owned,
                              const UI::FilterValues& filter, bool isFocusOnAgent)
{
    const PurchaseContext context = isFocusOnAgent ? PurchaseContext::Agent : PurchaseContext::Player;
    const Game::OwnedVenues portfolio = filter.ShowPortfolioVenues ? owned : Game::OwnedVenues();
    // Filled with the portfolio first, so the nearby pass skips owned venues and leaves them to
    // the last loop.
    QSet<QString> marked;
    for (const Game::OwnedVenuePtr& venue : portfolio)
        marked += venue->Property.Venue.ID;

    VenueMarkers markers;
    QSet<QString> near;
    // The player's records go first because the first record of an ID takes it: a venue near both
    // is marked for the player, and its agent record is skipped.
    for (const Found side : {Found::NearPlayer, Found::NearAgent}) {
        for (const Game::NearVenuePtr& record : filter.ShowNearbyVenues ? nearby : Game::NearVenues()) {
            const bool isAgents = dynamic_cast<const Game::AgentNearVenue*>(record.get());
            if (isAgents != (side == Found::NearAgent))
                continue;
            // Must come before the skip below, or owned venues would never count as near.
            near += record->Venue.Id;
            if (marked.contains(record->Venue.Id))
                continue;
            marked += record->Venue.Id;
            addMarkers(markers, record, side, context);
        }
    }
    // A landmark next to the player keeps its model when it is bought.
    for (const Game::OwnedVenuePtr& venue : portfolio) {
        // NearAgent here means near either of the two. Both values give plain venues the agent's
        // context; they differ only in the building marker's last argument. When the filter hides
        // nearby venues, near is empty and owned ones count as InPortfolio.
        const Found found = near.contains(venue->Property.Venue.ID) ? Found::NearAgent : Found::InPortfolio;
        addMarkers(markers, recordOf(venue->Property), found, context);
    }
    return markers;
}

VenuesMarkerSpawner::VenuesMarkerSpawner(std::function<bool()> isMapShown,
                                         const Engine::Stream<Game::NearVenues>& nearby,
                                         const Engine::Stream<Game::OwnedVenues>& owned)
    : isMapShown(std::move(isMapShown))
{
    disposables += nearby.subscribe([this](const Game::NearVenues& venues) {
        nearbyVenues = venues;
        SpawnNearby();
    });
    disposables += owned.subscribe([this](const Game::OwnedVenues& venues) {
        ownedVenues = venues;
        SpawnNearby();
    });
    disposables += Game::RunningTrend::turns().subscribe([this](bool) { SpawnNearby(); });
    disposables += NFTConfig::Markers().subscribe([this](const auto&) { SpawnNearby(); });
}

void VenuesMarkerSpawner::SpawnNearby()
{
    // A pending pass reads the lists when it runs, so it covers this change too: five changes
    // before the next frame cost one pass.
    if (!pass.isPending())
        pass = Engine::MainLoop::instance().nextFrame([this] { spawn(); });
}

void VenuesMarkerSpawner::spawn() const
{
    // Asked when the pass runs, not when it was requested, as the map may have been hidden in
    // between.
    if (!isMapShown())
        return;
    const auto* const filter = UI::FilteringOptionsController::chooseData(Core::SettingsKey::MAP_FILTER);
    const bool isFocusOnAgent = service<Game::IAgentService>()->IsAgentEnabled();
    const VenueMarkers markers = VenueMarkers::Of(nearbyVenues, ownedVenues, *filter, isFocusOnAgent);
    auto* const mapService = service<Game::IMapService>();
    mapService->SpawnMarkers(markers.Venues);
    mapService->SpawnMarkers(markers.Buildings);
    mapService->SpawnMarkers(markers.Areas);
    mapService->SpawnMarkers(markers.NonNftPremium);
}

}  // namespace Map
