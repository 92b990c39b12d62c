#include "nearby/services/categories_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "core/session/queries.h"
#include "game/account/player_service.h"
#include "nearby/wire/venue_parts.h"
#include "server/models/category_trends.h"

namespace Services {
namespace {

namespace Wire = Server::Models::CategoryTrends;
namespace Model = Models::Categories;

constexpr double UNLOCK_BOOKING_SECONDS = 0.45;

Model::CategoryTrend toTrend(const Wire::CategoryTrend& wire)
{
    return {wire.CategoryName, wire.CategoryId, wire.EndTime ? std::optional(wire.EndTime->toUtc()) : std::nullopt,
            wire.Trend};
}

std::optional<Model::CategoriesTrend> ToCategoriesTrend(const std::optional<Wire::CategoriesTrend>& wire)
{
    if (!wire)
        return Conversion::failed("Category trend is null!");
    return Model::CategoriesTrend{Conversion::each(wire->Previous, toTrend),
                                  wire->Current ? std::optional(toTrend(*wire->Current)) : std::nullopt,
                                  Conversion::each(wire->Next, toTrend)};
}

std::optional<Model::NextTrendUnlock> ToNextTrendUnlockPrice(const std::optional<Wire::NextTrendUnlock>& wire)
{
    if (!wire || !wire->Price)
        return Conversion::failed("NextTrendUnlockPrice is null!");
    return Model::NextTrendUnlock{{wire->Price->Coin}};
}

std::optional<Model::Extras> toExtras(const std::optional<Wire::Extras>& wire)
{
    if (!wire)
        return std::nullopt;
    return Model::Extras{wire->Tags.value_or(QList<Engine::RawJson>()),
                         wire->Gdp,
                         wire->Distance,
                         wire->Photo,
                         wire->NftTier,
                         wire->CardUrl};
}

std::optional<QList<Model::Venue>> ToNearTrendVenues(const std::optional<QList<Wire::Venue>>& answer)
{
    if (!answer)
        qCritical("Venues array is null!");
    QList<Model::Venue> venues;
    for (const Wire::Venue& wire : answer.value_or(QList<Wire::Venue>())) {
        const auto location = VenueParts::convert(wire.Location);
        venues += Model::Venue{.Id = wire.Id,
                               .Name = wire.Name,
                               .Gdp = wire.Gdp,
                               .Distance = wire.Distance,
                               .Address = VenueParts::convert(wire.Address),
                               .Location = location ? std::optional(location->coordinates()) : std::nullopt,
                               .Statistics = wire.Statistics,
                               .Category = VenueParts::convert(wire.Category),
                               .IsSpecial = wire.IsSpecial,
                               .UnlockedByLevel = wire.UnlockedByLevel,
                               .Extras = toExtras(wire.Extras)};
    }
    return venues;
}

}  // namespace

CategoriesService::CategoriesService()
    : CATEGORY_TRENDS_URL(BackendCalls::address(&Config::ServerConnectionConfig::CATEGORY_TRENDS_URL))
{
    currentTrend.endsAt([](const Model::CategoriesTrendPtr& trends) {
        return trends->Current ? trends->Current->EndTime : std::nullopt;
    });
}

// With the trend the prices turn: nobody waits for what was asked for before.
Model::CategoriesTrendPtr CategoriesService::takeOver(const Model::CategoriesTrend& trends) const
{
    const Model::CategoriesTrendPtr before = CurrentTrend();
    if (before && before->Current && trends.Current && before->Current->CategoryID != trends.Current->CategoryID)
        BackendCalls::touch(0);
    return std::make_shared<const Model::CategoriesTrend>(trends);
}

Engine::Task<ICategoriesService::TrendResponse> CategoriesService::GetCurrentTrend(Engine::CancellationToken token)
{
    return currentTrend.keep(
        BackendCalls::get<TrendResponse>(CATEGORY_TRENDS_URL + QLatin1String("/v2"), token, ToCategoriesTrend),
        std::bind_front(&CategoriesService::takeOver, this));
}

Engine::Task<ICategoriesService::PriceResponse>
CategoriesService::GetUnlockNextTrendPrice(Engine::CancellationToken token)
{
    return BackendCalls::get<PriceResponse>(CATEGORY_TRENDS_URL + QLatin1String("/next/unlock"), token,
                                            ToNextTrendUnlockPrice);
}

Engine::Task<ICategoriesService::UnlockResponse> CategoriesService::PostUnlockNextTrend(Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return BackendCalls::post<UnlockResponse>(CATEGORY_TRENDS_URL + QLatin1String("/next/unlock"), std::nullopt,
                                                  sure, ToCategoriesTrend);
    };
    const Model::CategoriesTrendPtr known = CurrentTrend();
    return currentTrend.keep(BackendCalls::change({"trend", known ? known->Next.size() : 0}, token, send,
                                                  {.Wait = UNLOCK_BOOKING_SECONDS,
                                                   .Steps = {{&IPlayerService::UpdateBalance}},
                                                   .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                                   .Touched = Touches::UnlockTrend}),
                             std::bind_front(&CategoriesService::takeOver, this));
}

Engine::Task<std::optional<ICategoriesService::VenuesResponse>>
CategoriesService::GetNearestTrendVenues(std::optional<Models::GPS::Coordinates> coordinates,
                                         std::optional<Model::CategoryTrend> trend, Engine::CancellationToken token)
{
    if (!coordinates || !trend) {
        qCritical(!coordinates ? "Failed to request near trend venues due to coordinates are null"
                               : "Failed to request near trend venues due to trent data is null");
        co_return std::nullopt;
    }
    const QString query = Queries::position(*coordinates) + u'&' + Queries::each("category", {trend->CategoryName});
    co_return co_await BackendCalls::get<VenuesResponse>(CATEGORY_TRENDS_URL + QLatin1String("/venues?") + query, token,
                                                         ToNearTrendVenues);
}

}  // namespace Services
