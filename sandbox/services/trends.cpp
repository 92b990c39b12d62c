// The category that is in fashion, those before it, and the next one for whoever pays to know it.
#include "sandbox/services/services.h"
#include "sandbox/services/venue_records.h"

namespace Sandbox {
namespace {

// In coins. The quoted price and the charge both come from here, so they agree.
constexpr qint64 UNLOCK_PRICE = 15;

Json trendRecord(const GameState& state, qint64 day)
{
    const Category& category = trendOf(state, day);
    // A day ends when the next one begins, so the end is the start of day + 1 in ticks: day 0 ends
    // at one TicksPerDay.
    return record({{"categoryName", category.nameId},
                   {"categoryId", category.id},
                   {"endTime", DateTime::fromTicks((day + 1) * TimeSpan::TicksPerDay, Engine::DateKind::Utc)},
                   {"trend", TREND_BONUS}});
}

Json trends(const GameState& state, const Player& player)
{
    const qint64 today = trendDay(state);
    Json next = Json::list();
    // The player's field holds a day number and not a flag, so a purchase lapses by itself: bought
    // on day 100 it is 101, and on day 101 this asks for 102.
    if (player.unlockedTrend == today + 1)
        next.append(trendRecord(state, today + 1));
    return record({{"previous", Json::list({trendRecord(state, today - 1)})},
                   {"current", trendRecord(state, today)},
                   {"next", next}});
}

Answer unlock(const GameState& state, Player& player)
{
    const qint64 tomorrow = trendDay(state) + 1;
    // Asking again on the same day charges nothing and gives the same answer.
    if (player.unlockedTrend != tomorrow) {
        // Checked before anything changes, so a refusal leaves the coins and the trend as they
        // were.
        if (player.balance.coins < UNLOCK_PRICE)
            return notEnough("coins");
        player.balance.coins -= UNLOCK_PRICE;
        player.unlockedTrend = tomorrow;
    }
    return trends(state, player);
}

// Venues of this service have no kind.
Json withoutKind(const Json& venue)
{
    OrderedMap<Json> members = venue.members();
    members.remove("kind");
    return Json::record(members);
}

Answer nearestVenues(const GameState& state, const Call& call, Player& player)
{
    const auto position = positionOf(call.queryValue("latitude"), call.queryValue("longitude"));
    if (!position)
        return noPosition();
    const int level = levelOf(state, player);
    Json list = Json::list();
    for (const Venue& venue : state.venues.venuesNear(position->latitude, position->longitude, 1200)) {
        // Keeps the first 20 matches in the order that venuesNear gives them; later ones are
        // passed over.
        if (venue.category->nameId == call.queryValue("category") && list.elements().size() < 20)
            list.append(withoutKind(venueRecord(state, venue, level, position)));
    }
    return list;
}

}  // namespace

void addTrends(Backend& backend)
{
    ServiceRoutes routes(backend, "CATEGORY_TRENDS_URL");
    routes.get("/v2", trends);
    routes.get("/next/unlock", [](const Call&, Player&) {
        return record({{"price", record({{"coin", UNLOCK_PRICE}})}});
    });
    routes.post("/next/unlock", unlock);
    routes.get("/venues", nearestVenues);
}

}  // namespace Sandbox
