/*
 * Fetches premium venues from the backend and turns the wire records into the game's own. Answers
 * for single venues are kept in known for as long as the service lives: GetVenue() looks there
 * before it asks, and GetAllVenues() fills it for every record it gets. GetVenues() neither reads
 * nor fills it and asks each time.
 */
#include "map/services/nft_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "core/session/queries.h"
#include "engine/text/addresses.h"
#include "server/models/premium_venues.h"

namespace Map {
namespace {

using WireRecord = std::optional<Server::NFT::Venue>;

// A null record is a failed conversion, while missing model addresses merely become an empty list.
std::optional<Game::NFT::Venue> ToPremiumVenue(const WireRecord& wire)
{
    if (!wire)
        return Core::Conversion::failed("Venue content is null");
    return Game::NFT::Venue{.NftID = wire->NftID,
                            .VenueID = wire->VenueID,
                            .Latitude = wire->Latitude,
                            .Longitude = wire->Longitude,
                            .Name = wire->Name,
                            .CardURL = wire->CardUrl,
                            .Marker = wire->Marker,
                            .ModelsURL = wire->ModelsURL.value_or(QStringList()),
                            .Scale = wire->Scale,
                            .RotationRadians = wire->RotationRadians,
                            .Zoom = wire->Zoom};
}

// Only a missing list fails as a whole. A null record inside it is left out, so three records of
// which one is null give two venues.
std::optional<QList<Game::NFT::Venue>> ToPremiumVenues(const std::optional<QList<WireRecord>>& answer)
{
    if (!answer)
        return Core::Conversion::failed("Venues content is null");
    QList<Game::NFT::Venue> venues;
    for (const WireRecord& wire : *answer) {
        if (const auto venue = ToPremiumVenue(wire))
            venues += *venue;
    }
    return venues;
}

}  // namespace

NFTService::NFTService() : NFT_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::NFT_URL)) {}

Engine::Task<Game::INFTService::VenueResponse> NFTService::GetVenue(QString venueID, Engine::CancellationToken token)
{
    // A kept answer needs no request, and the token is not looked at.
    if (known.contains(venueID))
        co_return known[venueID];
    // The id becomes a part of the path, where a slash or a question mark in it would otherwise
    // change the address.
    const QString address = NFT_URL + u'/' + Engine::percentEncoded(venueID);
    const VenueResponse response = co_await Core::BackendCalls::get<VenueResponse>(address, token, ToPremiumVenue);
    // An answer without content is not kept, so the next call asks again instead of repeating the
    // failure.
    if (response.Content)
        known.insert(venueID, response);
    co_return response;
}

Engine::Task<Game::INFTService::VenuesResponse> NFTService::GetVenues(QStringList venueIDs,
                                                                      Engine::CancellationToken token)
{
    return Core::BackendCalls::get<VenuesResponse>(
        NFT_URL + QLatin1String("/?filter=") + Core::Queries::each("venueId", venueIDs), token, ToPremiumVenues);
}

Engine::Task<Game::INFTService::VenuesResponse> NFTService::GetAllVenues(Engine::CancellationToken token)
{
    const auto response = co_await Core::BackendCalls::get<VenuesResponse>(NFT_URL + u'/', token, ToPremiumVenues);
    for (const Game::NFT::Venue& record : response.Content.value_or(QList<Game::NFT::Venue>())) {
        // Takes over the list's response and gets the single record as its content, so that
        // GetVenue() can later return it like an answer of its own. A list without content leaves
        // known as it was.
        VenueResponse one(response);
        one.SetContent(record);
        known.insert(record.VenueID, one);
    }
    co_return response;
}

}  // namespace Map
