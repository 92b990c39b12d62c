/*
 * Keeps the category trends for the rest of the game and offers the requests around them. The
 * state shared by its methods is the currentTrend mirror: callers read it as a stream or as a
 * value, and the requests that bring trends renew it.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/nearby/categories_service.h"

namespace Nearby {

class CategoriesService : public Game::ICategoriesService, public Engine::Owner {
public:
    CategoriesService();

    Engine::Stream<Game::Categories::CategoriesTrendPtr> CurrentTrendModel() const override { return currentTrend; }
    // Can be null, so callers have to check, as takeOver and PostUnlockNextTrend do.
    Game::Categories::CategoriesTrendPtr CurrentTrend() const override { return currentTrend.Value(); }
    Engine::Task<TrendResponse> GetCurrentTrend(Engine::CancellationToken token) override;
    Engine::Task<PriceResponse> GetUnlockNextTrendPrice(Engine::CancellationToken token) override;
    Engine::Task<UnlockResponse> PostUnlockNextTrend(Engine::CancellationToken token) override;
    Engine::Task<std::optional<VenuesResponse>>
    GetNearestTrendVenues(std::optional<Core::Coordinates> coordinates,
                          std::optional<Game::Categories::CategoryTrend> trend,
                          Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    // Changes no member: it returns the new value, and storing that is left to the mirror's Keep.
    Game::Categories::CategoriesTrendPtr takeOver(const Game::Categories::CategoriesTrend& trends) const;

    QString CATEGORY_TRENDS_URL;
    // The pointer names the interface's method, but the call is virtual and so reaches the
    // override in this class.
    Core::BackendCalls::Mirror<Game::Categories::CategoriesTrendPtr> currentTrend{&ICategoriesService::GetCurrentTrend,
                                                                                  Game::Holds::Trends};
};

}  // namespace Nearby
