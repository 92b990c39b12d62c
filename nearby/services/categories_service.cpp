/*
 * Asks the server for the category trends, the price of unlocking the next one and the venues near
 * a position that fit a trend, and converts the answers to the game's types. GetCurrentTrend and
 * PostUnlockNextTrend both pass their answers through takeOver into the currentTrend mirror, so
 * whoever follows the trend learns of either. Prices and venues go straight to the caller and
 * aren't kept here.
 */
#include "nearby/services/categories_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "core/session/queries.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "nearby/wire/venue_parts.h"

namespace Nearby {
namespace {

constexpr double UNLOCK_BOOKING_SECONDS = 0.45;

Game::Categories::CategoryTrend toTrend(Game::Categories::CategoryTrend trend)
{
    // Works on its own copy. The instant stays the same and only its expression changes: 14:00 at
    // two hours ahead of UTC becomes 12:00 UTC. A trend without an end passes unchanged.
    if (trend.EndTime)
        trend.EndTime = trend.EndTime->toUtc();
    return trend;
}

std::optional<Game::Categories::CategoriesTrend>
ToCategoriesTrend(const std::optional<Server::CategoryTrends::CategoriesTrend>& wire)
{
    // Only a wholly missing answer fails. A missing Current is a valid state, with no trend
    // running, and stays empty in the result.
    if (!wire)
        return Core::Conversion::failed("Category trend is null!");
    return Game::Categories::CategoriesTrend{Core::Conversion::each(wire->Previous, toTrend),
                                             wire->Current ? std::optional(toTrend(*wire->Current)) : std::nullopt,
                                             Core::Conversion::each(wire->Next, toTrend)};
}

std::optional<Game::Categories::NextTrendUnlock>
ToNextTrendUnlockPrice(const std::optional<Server::CategoryTrends::NextTrendUnlock>& wire)
{
    // An answer without a price fails just like no answer, so a NextTrendUnlock always carries a
    // price from the server.
    if (!wire || !wire->Price)
        return Core::Conversion::failed("NextTrendUnlockPrice is null!");
    return Game::Categories::NextTrendUnlock{*wire->Price};
}

std::optional<Game::Categories::Extras> toExtras(const std::optional<Server::CategoryTrends::Extras>& wire)
{
    // Extras are optional for a venue, so their absence is passed on without a failure, unlike a
    // missing trend or price.
    if (!wire)
        return std::nullopt;
    // Missing tags become an empty list, while the other fields are handed over as they came.
    return Game::Categories::Extras{.Tags = wire->Tags.value_or(QList<Engine::RawJson>()),
                                    .Gdp = wire->Gdp,
                                    .Distance = wire->Distance,
                                    .Photo = wire->Photo,
                                    .NftTier = wire->NftTier,
                                    .CardUrl = wire->CardUrl};
}

std::optional<QList<Game::Categories::Venue>>
ToNearTrendVenues(const std::optional<QList<Server::CategoryTrends::Venue>>& answer)
{
    // Logs and carries on: value_or below then yields an empty list, so a null answer ends as no
    // venues and not as a failed conversion.
    if (!answer)
        Engine::Log::error("Venues array is null!");
    QList<Game::Categories::Venue> venues;
    for (const Server::CategoryTrends::Venue& wire : answer.value_or(QList<Server::CategoryTrends::Venue>())) {
        // Converted ahead of the venue because Coordinates() may be asked only of a location that
        // exists. A venue without one is still listed, with its Location empty.
        const auto location = VenueParts::convert(wire.Location);
        venues += Game::Categories::Venue{.Id = wire.Id,
                                          .Name = wire.Name,
                                          .Gdp = wire.Gdp,
                                          .Distance = wire.Distance,
                                          .Address = VenueParts::convert(wire.Address),
                                          .Location = location ? std::optional(location->Coordinates()) : std::nullopt,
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
    : CATEGORY_TRENDS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::CATEGORY_TRENDS_URL))
{
    // Tells the mirror when the trends it holds turn. There is no such moment if no trend is
    // running or the running one has no end.
    currentTrend.TurnsAt([](const Game::Categories::CategoriesTrendPtr& trends) {
        return trends->Current ? trends->Current->EndTime : std::nullopt;
    });
}

// With the trend the prices turn: nobody waits for what was asked for before.
Game::Categories::CategoriesTrendPtr CategoriesService::takeOver(const Game::Categories::CategoriesTrend& trends) const
{
    const Game::Categories::CategoriesTrendPtr before = CurrentTrend();
    // Needs a trend both before and after, with different categories. The first answer, a repeat
    // of the same category, or a change to or from no trend at all touches nothing.
    if (before && before->Current && trends.Current && before->Current->CategoryID != trends.Current->CategoryID)
        Core::BackendCalls::touch(0);
    // Each answer gets an object of its own that can't be changed, so a caller still holding the
    // former trends keeps a consistent set.
    return std::make_shared<const Game::Categories::CategoriesTrend>(trends);
}

Engine::Task<Game::ICategoriesService::TrendResponse>
CategoriesService::GetCurrentTrend(Engine::CancellationToken token)
{
    return currentTrend.Keep(
        Core::BackendCalls::get<TrendResponse>(CATEGORY_TRENDS_URL + QLatin1String("/v2"), token, ToCategoriesTrend),
        std::bind_front(&CategoriesService::takeOver, this));
}

Engine::Task<Game::ICategoriesService::PriceResponse>
CategoriesService::GetUnlockNextTrendPrice(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<PriceResponse>(CATEGORY_TRENDS_URL + QLatin1String("/next/unlock"), token,
                                                  ToNextTrendUnlockPrice);
}

Engine::Task<Game::ICategoriesService::UnlockResponse>
CategoriesService::PostUnlockNextTrend(Engine::CancellationToken token)
{
    // The lambda uses only a member, so it captures just this and stays usable after the function
    // has returned. This function isn't a coroutine, so a local captured by reference could be
    // gone by the time the request is sent. The request takes what change hands in as sure, not
    // the caller's token.
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<UnlockResponse>(CATEGORY_TRENDS_URL + QLatin1String("/next/unlock"),
                                                        std::nullopt, sure, ToCategoriesTrend);
    };
    const Game::Categories::CategoriesTrendPtr known = CurrentTrend();
    // The change is named by how many upcoming trends are known: "trend" with 2 while two are in
    // Next, with 0 if no trends are held yet. The answer brings the full trends, so it is kept in
    // the same way as that of GetCurrentTrend.
    return currentTrend.Keep(Core::BackendCalls::change({"trend", known ? known->Next.size() : 0}, token, send,
                                                        {.Wait = UNLOCK_BOOKING_SECONDS,
                                                         .Steps = {{&Game::IPlayerService::UpdateBalance}},
                                                         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                                         .Touched = Game::Touches::UnlockTrend}),
                             std::bind_front(&CategoriesService::takeOver, this));
}

Engine::Task<std::optional<Game::ICategoriesService::VenuesResponse>>
CategoriesService::GetNearestTrendVenues(std::optional<Core::Coordinates> coordinates,
                                         std::optional<Game::Categories::CategoryTrend> trend,
                                         Engine::CancellationToken token)
{
    // An empty outer result means that no request was made, which a caller can tell from a
    // response of the server. If both are missing, only the coordinates are logged.
    if (!coordinates || !trend) {
        Engine::Log::error(!coordinates ? "Failed to request near trend venues due to coordinates are null"
                                        : "Failed to request near trend venues due to trent data is null");
        co_return std::nullopt;
    }
    // The trend is sought by its CategoryName, not by the CategoryID that takeOver compares.
    const QString query =
        Core::Queries::position(*coordinates) + u'&' + Core::Queries::each("category", {trend->CategoryName});
    co_return co_await Core::BackendCalls::get<VenuesResponse>(CATEGORY_TRENDS_URL + QLatin1String("/venues?") + query,
                                                               token, ToNearTrendVenues);
}

}  // namespace Nearby
