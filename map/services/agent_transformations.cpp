/*
 * Converts the agent answers of the server models into game models. Each converter takes an
 * optional body and returns an empty optional when there is none, which callers see as missing
 * content. Within a body, missing locations and unreadable card dates become default values, so
 * one bad field does not cost the whole answer.
 */
#include "map/services/agent_transformations.h"

#include "core/session/conversion.h"
#include "engine/text/logging.h"

namespace Map {
namespace {

// A missing location becomes a default one, so callers cannot tell by presence; AgentService asks
// IsLocationSet instead.
Game::Agent::Location toLocation(const std::optional<Server::Agent::Location>& wire)
{
    return {wire.value_or(Server::Agent::Location())};
}

// An unreadable date gets a default value rather than being dropped, so the number of dates stays
// the same.
Engine::DateTime toDate(const QString& text) { return Engine::DateTime::parse(text).value_or(Engine::DateTime()); }

// The return type converts to an empty optional of whatever type, which lets converters with
// different results share this line.
std::nullopt_t missing(const char* model)
{
    Engine::Log::error("Failed to convert {0} server model to {1} game model due to argument was null", model, model);
    return std::nullopt;
}

}  // namespace

std::optional<Game::Agent::AgentLocation> toAgentLocation(const std::optional<Server::Agent::AgentLocation>& wire)
{
    if (!wire)
        return missing("AgentLocation");
    // The dates are passed on as they came, also when absent. stateOf relies on that, since it
    // treats a missing arrival date differently from one equal to the departure.
    return Game::Agent::AgentLocation{.SettledLocation = toLocation(wire->SettledLocation),
                                      .Origin = toLocation(wire->Origin),
                                      .CurrentLocation = toLocation(wire->CurrentLocation),
                                      .Destination = toLocation(wire->Destination),
                                      .DepartureDate = wire->DepartureDate,
                                      .ArrivalDate = wire->ArrivalDate,
                                      .ShorterBy = wire->ShorterBy};
}

std::optional<Game::Agent::DispatchAgentResponse>
toDispatchAgent(const std::optional<Server::Agent::DispatchAgentResponse>& wire)
{
    if (!wire)
        return missing("agentDispatch");
    return Game::Agent::DispatchAgentResponse{.Origin = toLocation(wire->Origin),
                                              .CurrentLocation = toLocation(wire->CurrentLocation),
                                              .Destination = toLocation(wire->Destination),
                                              .DepartureDate = wire->DepartureDate,
                                              .ArrivalDate = wire->ArrivalDate,
                                              .ShorterBy = wire->ShorterBy};
}

std::optional<Game::Agent::SpeedUpResponse>
toSpeedUpForCoinResponse(const std::optional<Server::Agent::SpeedupForCoinsResponse>& wire)
{
    // Gives nothing without logging, unlike the other converters here.
    if (!wire)
        return std::nullopt;
    Game::Agent::SpeedUpResponse response;
    // Left empty when the server sends no such part. Converting a default location instead would
    // look like an arrival with an unset place.
    if (wire->AfterSpeedUp)
        response.AfterSpeedUp = {toLocation(wire->AfterSpeedUp->Location)};
    response.CoinsCost = wire->CoinsCost;
    return response;
}

// The value passes through unchanged, as in the next two converters; the check is there to log a
// missing body.
std::optional<Game::Agent::SpeedUpPrice> toSpeedUpPrice(const std::optional<Server::Agent::SpeedUpPrice>& wire)
{
    if (!wire)
        return missing("speedUp");
    return wire;
}

std::optional<Game::Agent::SpeedUpAdvert> toSpeedUpAdvert(const std::optional<Server::Agent::SpeedUpAdvert>& wire)
{
    if (!wire)
        return missing("speedUp");
    return wire;
}

std::optional<Game::Agent::PostSpeedUpForAdResponse>
toPostSpeedUpForAd(const std::optional<Server::Agent::PostSpeedUpForAdResponse>& wire)
{
    if (!wire)
        return missing("speedUp");
    return wire;
}

std::optional<QList<Game::Agent::AgentTravelCard>>
toAgentsCards(const std::optional<QList<Server::Agent::AgentTravelCard>>& wire)
{
    // Only a missing list is a failure; an empty one gives an empty list of cards.
    if (!wire)
        return Core::Conversion::failed(
            "Failed to convert agent cards server model to agents cards to argument was null");
    QList<Game::Agent::AgentTravelCard> cards;
    for (const Server::Agent::AgentTravelCard& entry : *wire) {
        // The reference points into the list and is filled before the next card is added, as
        // growing the list may move its entries.
        Game::Agent::AgentTravelCard& card = cards.emplaceBack();
        card.Id = entry.Id;
        card.Travels = entry.UsesLeft;
        card.ExpiresAt = toDate(entry.ExpiresAt);
        // Missing usages count as none. Two usages of which one cannot be read still give two
        // dates, one of them the default.
        for (const QString& usage : entry.Usages.value_or(QStringList()))
            card.Usages += toDate(usage);
    }
    return cards;
}

}  // namespace Map
