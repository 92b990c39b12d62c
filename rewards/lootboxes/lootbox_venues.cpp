/*
 * Fills the tables of LootboxVenues from the services, one request per method. Each method checks
 * the token after its await and stores a result only if the load wasn't cancelled. A failed load
 * adds no entry, so the lookups answer nothing for it.
 */
#include "rewards/lootboxes/lootbox_venues.h"

#include "core/cache/cache_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/map/nft_config.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "ui/loading/until_known.h"

namespace Rewards {

bool isPremiumWithoutRecord(const Game::Venues::Venue& venue)
{
    return venue.Category && venue.Category->CollectionID == Game::NFTConfig::COLLECTION_PREMIUM;
}

// The id and token are taken by value because the coroutine still uses them after the caller's
// arguments may be gone.
Engine::Task<> LootboxVenuesLoader::LoadEstimation(QString venueId, Engine::CancellationToken token)
{
    const auto ask = [=] { return service<Game::IProfitService>()->GetBuyEstimation(venueId, token); };
    const auto response = co_await UI::untilKnown(ask, token, UI::Tells::Nothing);
    if (!token.isCancelled() && response.Content)
        Estimations.insert(venueId, *response.Content);
}

Engine::Task<> LootboxVenuesLoader::LoadSharePrice(QString venueId, Engine::CancellationToken token)
{
    const auto response = co_await service<Game::IPortfolioService>()->GetVenueDetailsById(
        venueId, Game::PurchaseContext::Undefined, token);
    // Details can arrive without a price, so both are tested before Cash is read.
    if (!token.isCancelled() && response.Content && response.Content->Price)
        SharePrices.insert(venueId, response.Content->Price->Cash);
}

// Not a coroutine itself: the record is stored at the call, before the returned task is awaited.
// The first record for a venue is kept, but the picture is requested each time.
Engine::Task<> LootboxVenuesLoader::AddNftVenue(Game::NFT::Venue record, Engine::CancellationToken token)
{
    if (!NftVenues.contains(record.VenueID))
        NftVenues.insert(record.VenueID, record);
    return LoadBackground(record.CardURL, token);
}

Engine::Task<> LootboxVenuesLoader::LoadBackground(QString url, Engine::CancellationToken token)
{
    if (url.isEmpty())
        co_return;
    const auto answer = co_await service<Core::ICacheService>()->GetImage(
        Core::GameSession::ServerConnection->CreateGetImage(url, token));
    if (token.isCancelled()) {
        Engine::Log::warning("Canceled request for icon with url = {0}", url);
    } else if (answer && !answer->Flag) {
        // An answer whose Flag is false counts as a failed download and isn't held. No answer at
        // all passes without a log.
        Engine::Log::error("Error downloading image url: {0}", url);
    } else if (answer) {
        HeldPictures.push_back(answer->Content);
    }
}

}  // namespace Rewards
