#include "rewards/lootboxes/lootbox_venues.h"

#include "core/cache/cache_service.h"
#include "core/session/game_session.h"
#include "game/map/nft_config.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "ui/loading/until_known.h"

namespace UI::Popups::Lootbox {

bool isPremiumWithoutRecord(const Models::Venues::Venue& venue)
{
    return venue.Category && venue.Category->CollectionID == NFT::NFTConfig::COLLECTION_PREMIUM;
}

Engine::Task<> LootboxVenuesLoader::LoadEstimation(QString venueId, Engine::CancellationToken token)
{
    const auto ask = [=] { return service<Services::IProfitService>()->GetBuyEstimation(venueId, token); };
    const auto response = co_await UI::untilKnown(ask, token);
    if (!token.isCancelled() && response.Content)
        Estimations.insert(venueId, *response.Content);
}

Engine::Task<> LootboxVenuesLoader::LoadSharePrice(QString venueId, Engine::CancellationToken token)
{
    const auto response = co_await service<Services::IPortfolioService>()->GetVenueDetailsById(
        venueId, UI::New::Property::PurchaseContext::Undefined, token);
    if (!token.isCancelled() && response.Content && response.Content->Price)
        SharePrices.insert(venueId, response.Content->Price->Cash);
}

Engine::Task<> LootboxVenuesLoader::AddNftVenue(Models::NFT::Venue record, Engine::CancellationToken token)
{
    if (!NftVenues.contains(record.VenueID))
        NftVenues.insert(record.VenueID, record);
    return LoadBackground(record.CardURL, token);
}

Engine::Task<> LootboxVenuesLoader::LoadBackground(QString url, Engine::CancellationToken token)
{
    if (url.isEmpty())
        co_return;
    const auto answer = co_await service<Services::ICacheService>()->GetImage(
        GameSession::ServerConnection->CreateGetImage(url, token));
    if (token.isCancelled()) {
        qWarning("Canceled request for icon with url = %s", qPrintable(url));
    } else if (answer && !answer->Flag) {
        qCritical("Error downloading image url: %s", qPrintable(url));
    } else if (answer && !answer->Content) {
        qWarning("Missed icon with url = %s", qPrintable(url));
    } else if (const auto cached =
                   answer ? std::dynamic_pointer_cast<Cache::Data::Cachable>(answer->Content) : nullptr) {
        cached->Aquire();
        CachedSpritesToRelease += Engine::Subscription::action([cached] { cached->Release(); });
    }
}

}  // namespace UI::Popups::Lootbox
