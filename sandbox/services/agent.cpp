// The agent, who travels for the player.
#include "sandbox/services/services.h"
#include "sandbox/state/adverts.h"

namespace Sandbox {
namespace {

constexpr double ADVERT_MINUTES = 5;

// Nothing else marks a trip's end: an arrival equal to now already counts as arrived. Speeding up
// and travel cards rely on this and end a trip by setting its arrival to now.
bool isTravelling(const GameState& state, const Agent& agent) { return agent.arrival > state.now; }

Position currentPosition(const GameState& state, const Agent& agent)
{
    // Goes in a straight line through the degrees: 30 seconds into a trip of 120, `part` is 0.25.
    // The floor of 0.001 avoids a division by zero when departure and arrival are equal, and the
    // clamp keeps the agent at the destination after the trip.
    const double whole = std::max((agent.arrival - agent.departure).totalSeconds(), 0.001);
    const double part = std::clamp((state.now - agent.departure).totalSeconds() / whole, 0.0, 1.0);
    return {std::lerp(agent.origin.latitude, agent.destination.latitude, part),
            std::lerp(agent.origin.longitude, agent.destination.longitude, part)};
}

Json trip(const GameState& state, const Agent& agent)
{
    return record({{"origin", agent.origin},
                   {"currentLocation", currentPosition(state, agent)},
                   {"destination", agent.destination},
                   {"departureDate", agent.departure},
                   {"arrivalDate", agent.arrival},
                   {"shorterBy", "PT0S"}});
}

Answer whereabouts(const GameState& state, const Player& player)
{
    // The shape of the answer tells the case: an empty record without an agent, only a location
    // when the agent stands still, and the whole trip while it is under way.
    if (!player.agent)
        return Json::record();
    if (!isTravelling(state, *player.agent))
        return record({{"location", player.agent->destination}});
    return trip(state, *player.agent);
}

std::optional<Position> positionIn(const Json& json)
{
    // Tests whether the numbers are there and not their values, so a latitude or longitude of 0
    // counts. If either is missing there is no position.
    const auto latitude = json["latitude"].toDouble(), longitude = json["longitude"].toDouble();
    return latitude && longitude ? checked({*latitude, *longitude}) : std::nullopt;
}

Answer travel(GameState& state, const Call& call, Player& player)
{
    const auto destination = positionIn(call.json()["destination"]);
    if (!destination)
        return noPosition();
    // The first trip begins where the player is.
    const Position origin = player.agent ? currentPosition(state, *player.agent)
                                         : positionIn(call.json()["playerLocation"]).value_or(*destination);
    const double metres = distance(origin.latitude, origin.longitude, destination->latitude, destination->longitude);
    // With neither an agent nor a distance, the agent is merely put in place and takes no time.
    // Any other trip lasts at least 5 seconds, even to the spot where the agent stands.
    const bool isOnlyPlaced = !player.agent && metres == 0;
    const TimeSpan takes = TimeSpan::fromSeconds(isOnlyPlaced ? 0 : std::max(5.0, metres / AGENT_SPEED));
    // Replaces a trip under way. The new one begins at the position reached so far, worked out
    // above before the old trip is lost.
    player.agent = {origin, *destination, state.now, state.now + takes};
    return trip(state, *player.agent);
}

qint64 speedUpPrice(const GameState& state, const Player& player)
{
    return player.agent ? finishCost(state.now, player.agent->arrival) : 0;
}

Answer notTravelling() { return refusal(409, "OPERATION_LOCKED", "The agent is not travelling"); }

Answer speedUp(const GameState& state, Player& player)
{
    if (!player.agent || !isTravelling(state, *player.agent))
        return notTravelling();
    // Worked out anew from the clock and not taken from the request, so the price may differ from
    // the one asked for earlier. Coins and arrival change only after every refusal has been ruled
    // out.
    const qint64 price = speedUpPrice(state, player);
    if (player.balance.coins < price)
        return notEnough("coins");
    player.balance.coins -= price;
    player.agent->arrival = state.now;
    return record({{"afterSpeedUp", record({{"Location", player.agent->destination}})},
                   {"coinCost", record({{"amount", price}})}});
}

Answer advertToken(const GameState& state, Player& player)
{
    if (!player.agent || !isTravelling(state, *player.agent))
        return notTravelling();
    const Json grant =
        record({{"playerID", player.id}, {"period", isoDuration(TimeSpan::fromMinutes(ADVERT_MINUTES))}});
    return giveAdvertToken(player, "agent", grant);
}

Answer claimAdvert(const GameState& state, const Call& call, Player& player)
{
    if (!takeAdvertToken(player, "agent", call))
        return noAdvertToken();
    // The trip may have ended since the token was given. The claim is then answered with
    // "available" false and not refused.
    const bool helps = player.agent && isTravelling(state, *player.agent);
    if (helps)
        player.agent->arrival = std::max(player.agent->arrival - TimeSpan::fromMinutes(ADVERT_MINUTES), state.now);
    return record({{"available", helps}});
}

Json cards(const GameState& state, const Player& player)
{
    Json list = Json::list();
    for (const Card& card : player.cards) {
        // A card that expires exactly now is no longer listed, nor is one without uses left.
        if (card.kind == "travel" && card.usesLeft > 0 && card.expiresAt > state.now)
            list.append(record({{"id", card.id},
                                {"usesLeft", card.usesLeft},
                                {"expiresAt", card.expiresAt},
                                {"usages", listOf(card.uses, [](const CardUse& use) { return use.at; })}}));
    }
    return list;
}

Answer useCard(GameState& state, const Call& call, Player& player)
{
    const auto destination = positionIn(call.json()["location"]);
    if (!destination)
        return noPosition();
    Card* card = usableCard(state, player, call.place("cardId"), "travel");
    if (!card)
        return noCard();
    --card->usesLeft;
    // The time noted here is what cards() lists under "usages".
    card->uses.append({{}, 0, state.now});
    const Position origin = player.agent ? currentPosition(state, *player.agent) : Position();
    // Departure and arrival are both now, so isTravelling() is false at once and whereabouts()
    // answers the destination.
    player.agent = {origin, *destination, state.now, state.now};
    return done();
}

}  // namespace

void addAgent(Backend& backend)
{
    // Both services work on the same player.agent, so a card played through the second one also
    // ends a trip begun through the first.
    ServiceRoutes routes(backend, "AGENT_V2_URL");
    routes.get("/", whereabouts);
    routes.post("/travel", travel);
    // Wrapped because speedUpPrice() gives a bare number, which speedUp() needs as well. The state
    // is captured by reference and must outlive the routes.
    routes.get("/speed-up/coin/cost", [&state = backend.state](const Call&, Player& player) {
        return record({{"amount", speedUpPrice(state, player)}});
    });
    routes.post("/speed-up/coin", speedUp);
    routes.get("/speed-up/advert/ad-reward-token", advertToken);
    routes.post("/speed-up/advert/ad-reward-token/claim", claimAdvert);
    ServiceRoutes cardRoutes(backend, "AGENT_V1_URL");
    cardRoutes.get("/cards/instant-travel", cards);
    cardRoutes.post("/cards/instant-travel/{cardId}", useCard);
}

}  // namespace Sandbox
