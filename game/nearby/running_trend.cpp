#include "game/nearby/running_trend.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/nearby/categories_service.h"

namespace RunningTrend {
namespace {

std::optional<Models::Categories::CategoryTrend> trendOf(const QString& categoryId)
{
    const auto trends = GameSession::Game->GetService<Services::ICategoriesService>()->CurrentTrend();
    return trends && trends->isCurrent(categoryId) ? trends->Current : std::nullopt;
}

}  // namespace

Engine::Stream<bool> turns()
{
    const auto trends = GameSession::Game->GetService<Services::ICategoriesService>()->CurrentTrendModel();
    const auto categories = Engine::distinct(Engine::map(trends, [](const Models::Categories::CategoriesTrendPtr& now) {
        return now && now->Current ? now->Current->CategoryID : 0;
    }));
    return Engine::filter(Engine::map(categories,
                                      [before = std::make_shared<qint32>(0)](qint32 category) {
                                          return std::exchange(*before, category) != 0;
                                      }),
                          [](bool hasTurned) { return hasTurned; });
}

bool covers(const QString& categoryId) { return trendOf(categoryId).has_value(); }

std::optional<float> valueFor(const QString& categoryId)
{
    const auto trend = trendOf(categoryId);
    return trend ? trend->Trend : std::nullopt;
}

}  // namespace RunningTrend
