#include "game/nearby/running_trend.h"

#include "core/session/game_session.h"
#include "game/nearby/categories_service.h"

namespace RunningTrend {
namespace {

std::optional<Models::Categories::CategoryTrend> trendOf(const QString& categoryId)
{
    const auto trends = GameSession::Game->GetService<Services::ICategoriesService>()->CurrentTrend();
    return trends && trends->isCurrent(categoryId) ? trends->Current : std::nullopt;
}

}  // namespace

bool covers(const QString& categoryId) { return trendOf(categoryId).has_value(); }

std::optional<float> valueFor(const QString& categoryId)
{
    const auto trend = trendOf(categoryId);
    return trend ? trend->Trend : std::nullopt;
}

}  // namespace RunningTrend
