#pragma once

#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "game/map/nft_venue.h"
#include "game/map/venue.h"
#include "game/portfolio/rent_models.h"
#include "server/response/service_response.h"

#include <QHash>

namespace UI::Popups::Lootbox {

// What a popup has loaded about the venues of its cases, by venue id. What failed to load is missing.
struct LootboxVenues {
    QHash<QString, Models::Venues::Venue> Venues;
    QHash<QString, Models::NFT::Venue> NftVenues;
    QHash<QString, Models::Profit::BuyEstimation> Estimations;
    QHash<QString, qint64> SharePrices;

    std::optional<Models::Venues::Venue> venue(const QString& id) const { return find(Venues, id); }
    std::optional<Models::NFT::Venue> nftVenue(const QString& id) const { return find(NftVenues, id); }
    std::optional<Models::Profit::BuyEstimation> estimation(const QString& id) const { return find(Estimations, id); }
    std::optional<qint64> sharePrice(const QString& id) const { return find(SharePrices, id); }

private:
    template <class T>
    static std::optional<T> find(const QHash<QString, T>& table, const QString& id)
    {
        const auto found = table.find(id);
        return found == table.end() ? std::nullopt : std::optional(*found);
    }
};

// A premium venue whose card picture is its own: the premium service has no record of it.
bool isPremiumWithoutRecord(const Models::Venues::Venue& venue);

// Fetches what both lootbox popups need before they show anything. Card pictures stay in the cache, where the cards
// find them at once, until Release() or its end.
class LootboxVenuesLoader : public LootboxVenues, public Engine::Owner {
public:
    Engine::Task<> LoadEstimation(QString venueId, Engine::CancellationToken token);
    Engine::Task<> LoadSharePrice(QString venueId, Engine::CancellationToken token);
    Engine::Task<> AddNftVenue(Models::NFT::Venue record, Engine::CancellationToken token);
    Engine::Task<> LoadBackground(QString url, Engine::CancellationToken token);
    void Release() { CachedSpritesToRelease.dispose(); }

    // For a response without content.
    template <class E>
    static void reportFailure(const char* what, const HttpResponse<E>& response)
    {
        qCritical("Failed to load the lootbox %s due to %s", what,
                  response.Error ? qPrintable(response.Error->Reason) : "response is null");
    }

private:
    Engine::Bag CachedSpritesToRelease;
};

}  // namespace UI::Popups::Lootbox
