#include "map/services/agent_transformations.h"

#include "core/session/conversion.h"

namespace Services::Agent::ModelTransformations {
namespace {

Models::Agent::Location toLocation(const std::optional<Wire::Location>& wire)
{
    return wire ? Models::Agent::Location{wire->Latitude, wire->Longitude} : Models::Agent::Location();
}

Engine::DateTime toDate(const QString& text) { return Engine::DateTime::parse(text).value_or(Engine::DateTime()); }

std::nullopt_t missing(const char* model)
{
    qCritical("Failed to convert %s server model to %s game model due to argument was null", model, model);
    return std::nullopt;
}

}  // namespace

std::optional<Models::Agent::AgentLocation> ToAgentLocation(const std::optional<Wire::AgentLocation>& wire)
{
    if (!wire)
        return missing("AgentLocation");
    return Models::Agent::AgentLocation{.SettledLocation = toLocation(wire->SettledLocation),
                                        .Origin = toLocation(wire->Origin),
                                        .CurrentLocation = toLocation(wire->CurrentLocation),
                                        .Destination = toLocation(wire->Destination),
                                        .DepartureDate = wire->DepartureDate,
                                        .ArrivalDate = wire->ArrivalDate,
                                        .ShorterBy = wire->ShorterBy};
}

std::optional<Models::Agent::DispatchAgentResponse>
ToDispatchAgent(const std::optional<Wire::DispatchAgentResponse>& wire)
{
    if (!wire)
        return missing("agentDispatch");
    return Models::Agent::DispatchAgentResponse{.Origin = toLocation(wire->Origin),
                                                .CurrentLocation = toLocation(wire->CurrentLocation),
                                                .Destination = toLocation(wire->Destination),
                                                .DepartureDate = wire->DepartureDate,
                                                .ArrivalDate = wire->ArrivalDate,
                                                .ShorterBy = wire->ShorterBy};
}

std::optional<Models::Agent::SpeedUpResponse>
ToSpeedUpForCoinResponse(const std::optional<Wire::SpeedupForCoinsResponse>& wire)
{
    if (!wire)
        return std::nullopt;
    Models::Agent::SpeedUpResponse response;
    if (wire->AfterSpeedUp)
        response.AfterSpeedUp = {toLocation(wire->AfterSpeedUp->Location)};
    if (wire->CoinsCost)
        response.CoinsCost = {wire->CoinsCost->Amount};
    return response;
}

std::optional<Models::Agent::SpeedUpPrice> ToSpeedUpPrice(const std::optional<Wire::SpeedUpCoinsPrice>& wire)
{
    if (!wire)
        return missing("speedUp");
    return Models::Agent::SpeedUpPrice{wire->Amount};
}

std::optional<Models::Agent::SpeedUpAdvert> ToSpeedUpAdvert(const std::optional<Wire::SpeedUpAdvert>& wire)
{
    if (!wire)
        return missing("speedUp");
    return wire;
}

std::optional<Models::Agent::PostSpeedUpForAdResponse>
ToPostSpeedUpForAd(const std::optional<Wire::PostSpeedUpForAdResponse>& wire)
{
    if (!wire)
        return missing("speedUp");
    return wire;
}

std::optional<QList<Models::Agent::AgentTravelCard>>
ToAgentsCards(const std::optional<QList<Wire::AgentTravelCard>>& wire)
{
    if (!wire)
        return Conversion::failed("Failed to convert agent cards server model to agents cards to argument was null");
    QList<Models::Agent::AgentTravelCard> cards;
    for (const Wire::AgentTravelCard& entry : *wire) {
        Models::Agent::AgentTravelCard& card = cards.emplaceBack();
        card.Id = entry.Id;
        card.Travels = entry.UsesLeft;
        card.ExpiresAt = toDate(entry.ExpiresAt);
        for (const QString& usage : entry.Usages.value_or(QStringList()))
            card.Usages += toDate(usage);
    }
    return cards;
}

}  // namespace Services::Agent::ModelTransformations
