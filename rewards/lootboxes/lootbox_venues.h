#pragma once
#include "core/cache/cached_content.h"
#include "engine/async/task.h"
#include "engine/text/logging.h"
#include "game/map/nft_venue.h"
#include "game/map/venue.h"
#include "game/portfolio/rent_models.h"
#include "server/response/service_response.h"

#include <QHash>

namespace Rewards {

// What a popup has loaded about the venues of its cases, by venue id. What failed to load is missing.
struct LootboxVenues {
    QHash<QString, Game::Venues::Venue> Venues;
    QHash<QString, Game::NFT::Venue> NftVenues;
    QHash<QString, Game::Profit::BuyEstimation> Estimations;
    QHash<QString, qint64> SharePrices;

    std::optional<Game::Venues::Venue> Venue(const QString& id) const { return find(Venues, id); }
    std::optional<Game::NFT::Venue> NftVenue(const QString& id) const { return find(NftVenues, id); }
    std::optional<Game::Profit::BuyEstimation> Estimation(const QString& id) const { return find(Estimations, id); }
    std::optional<qint64> SharePrice(const QString& id) const { return find(SharePrices, id); }

private:
    template <class T>
    static std::optional<T> find(const QHash<QString, T>& table, const QString& id)
    {
        const auto found = table.find(id);
        return found == table.end() ? std::nullopt : std::optional(*found);
    }
};

// A premium venue whose card picture is its own: the premium service has no record of it.
bool isPremiumWithoutRecord(const Game::Venues::Venue& venue);

// Fetches what both lootbox popups show of their venues, some of it after they have opened. It holds the card pictures,
// so that the cards find them in the cache.
class LootboxVenuesLoader : public LootboxVenues, public Engine::Owner {
public:
    Engine::Task<> LoadEstimation(QString venueId, Engine::CancellationToken token);
    Engine::Task<> LoadSharePrice(QString venueId, Engine::CancellationToken token);
    Engine::Task<> AddNftVenue(Game::NFT::Venue record, Engine::CancellationToken token);
    Engine::Task<> LoadBackground(QString url, Engine::CancellationToken token);

    // For a response without content.
    template <class E>
    static void ReportFailure(const char* what, const Server::HttpResponse<E>& response)
    {
        Engine::Log::error("Failed to load the lootbox {0} due to {1}", what,
                           response.Error ? qPrintable(response.Error->Reason) : "response is null");
    }

private:
    std::vector<std::shared_ptr<Core::CachedSprite>> HeldPictures;
};

}  // namespace Rewards
