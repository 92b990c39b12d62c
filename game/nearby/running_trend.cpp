/*
 * Answers questions about the current trend from what the categories service last received,
 * without asking the server. covers() and valueFor() look the trend up afresh on each call, while
 * turns() compares each published trend with the one before it.
 */
#include "game/nearby/running_trend.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/nearby/categories_service.h"

namespace Game::RunningTrend {
namespace {

std::optional<Categories::CategoryTrend> trendOf(const QString& categoryId)
{
    const auto trends = service<ICategoriesService>()->CurrentTrend();
    return trends && trends->IsCurrent(categoryId) ? trends->Current : std::nullopt;
}

}  // namespace

Engine::Stream<bool> turns()
{
    const auto categoryOf = [](const auto& trends) {
        // 0 stands for no trend, so the end of a trend without a successor counts as a turn, too.
        return trends && trends->Current ? qint32(trends->Current->CategoryID) : 0;
    };
    const auto* const categories = service<ICategoriesService>();
    // The first one turns, too, when it comes late.
    const auto last = std::make_shared<qint32>(categoryOf(categories->CurrentTrend()));
    return Engine::filter(Engine::map(categories->CurrentTrendModel(),
                                      [categoryOf, last](const Categories::CategoriesTrendPtr& now) {
                                          const qint32 category = categoryOf(now);
                                          // exchange stores the new category and returns the old
                                          // one. With 7 remembered, the values 7, 9, 9 give false,
                                          // true, false; the filter below lets only the true one
                                          // through.
                                          return std::exchange(*last, category) != category;
                                      }),
                          [](bool hasTurned) { return hasTurned; });
}

bool covers(const QString& categoryId) { return trendOf(categoryId).has_value(); }

std::optional<float> valueFor(const QString& categoryId)
{
    const auto trend = trendOf(categoryId);
    // The trend's own value may be absent, so a category can be covered and still have no value
    // here.
    return trend ? trend->Trend : std::nullopt;
}

}  // namespace Game::RunningTrend
