#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/nearby/category_trends.h"
#include "server/response/service_response.h"

namespace Services {

// The previous, the current and the next trend. It has no timer: the map asks again when the current one has ended.
class ICategoriesService : public virtual IService {
public:
    using TrendResponse = HttpResponseWithContent<Models::Categories::CategoriesTrend>;
    using PriceResponse = HttpResponseWithContent<Models::Categories::NextTrendUnlock>;
    using UnlockResponse = HttpResponseWithContent<Models::Categories::CategoriesTrend>;
    using VenuesResponse = HttpResponseWithContent<QList<Models::Categories::Venue>>;

    // The last successful answer at once, then every later one. Null for an answer without a body.
    virtual Engine::Stream<Models::Categories::CategoriesTrendPtr> CurrentTrendModel() const = 0;
    virtual Models::Categories::CategoriesTrendPtr CurrentTrend() const = 0;
    virtual Engine::Task<TrendResponse> GetCurrentTrend(Engine::CancellationToken token) = 0;
    virtual Engine::Task<PriceResponse> GetUnlockNextTrendPrice(Engine::CancellationToken token) = 0;
    // Runs to its end once sent; refreshes the balance and publishes the trends before it returns.
    virtual Engine::Task<UnlockResponse> PostUnlockNextTrend(Engine::CancellationToken token) = 0;
    // Without a position or a trend nothing is asked, and nothing comes back.
    virtual Engine::Task<std::optional<VenuesResponse>>
    GetNearestTrendVenues(std::optional<Models::GPS::Coordinates> coordinates,
                          std::optional<Models::Categories::CategoryTrend> trend, Engine::CancellationToken token) = 0;
};

}  // namespace Services
