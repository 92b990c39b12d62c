#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/nearby/categories_service.h"

namespace Services {

class CategoriesService : public ICategoriesService, public Engine::Owner {
public:
    CategoriesService();

    Engine::Stream<Models::Categories::CategoriesTrendPtr> CurrentTrendModel() const override { return currentTrend; }
    Models::Categories::CategoriesTrendPtr CurrentTrend() const override { return currentTrend.value(); }
    Engine::Task<TrendResponse> GetCurrentTrend(Engine::CancellationToken token) override;
    Engine::Task<PriceResponse> GetUnlockNextTrendPrice(Engine::CancellationToken token) override;
    Engine::Task<UnlockResponse> PostUnlockNextTrend(Engine::CancellationToken token) override;
    Engine::Task<std::optional<VenuesResponse>>
    GetNearestTrendVenues(std::optional<Models::GPS::Coordinates> coordinates,
                          std::optional<Models::Categories::CategoryTrend> trend,
                          Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    Models::Categories::CategoriesTrendPtr takeOver(const Models::Categories::CategoriesTrend& trends) const;

    QString CATEGORY_TRENDS_URL;
    BackendCalls::Mirror<Models::Categories::CategoriesTrendPtr> currentTrend{&ICategoriesService::GetCurrentTrend,
                                                                              Holds::Trends};
};

}  // namespace Services
