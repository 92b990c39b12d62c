#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/nearby/category_trends.h"
#include "server/response/service_response.h"

namespace Game {

// The previous, the current and the next trend. They are asked for again when the current one has ended.
class ICategoriesService : public virtual Core::IService {
public:
    using TrendResponse = Server::HttpResponseWithContent<Categories::CategoriesTrend>;
    using PriceResponse = Server::HttpResponseWithContent<Categories::NextTrendUnlock>;
    using UnlockResponse = Server::HttpResponseWithContent<Categories::CategoriesTrend>;
    using VenuesResponse = Server::HttpResponseWithContent<QList<Categories::Venue>>;

    // The last successful answer at once, then every later one. Null for an answer without a body.
    virtual Engine::Stream<Categories::CategoriesTrendPtr> CurrentTrendModel() const = 0;
    virtual Categories::CategoriesTrendPtr CurrentTrend() const = 0;
    virtual Engine::Task<TrendResponse> GetCurrentTrend(Engine::CancellationToken token) = 0;
    virtual Engine::Task<PriceResponse> GetUnlockNextTrendPrice(Engine::CancellationToken token) = 0;
    // Runs to its end once sent; refreshes the balance and publishes the trends before it returns.
    virtual Engine::Task<UnlockResponse> PostUnlockNextTrend(Engine::CancellationToken token) = 0;
    // Without a position or a trend nothing is asked, and nothing comes back.
    virtual Engine::Task<std::optional<VenuesResponse>>
    GetNearestTrendVenues(std::optional<Core::Coordinates> coordinates, std::optional<Categories::CategoryTrend> trend,
                          Engine::CancellationToken token) = 0;
};

}  // namespace Game
