/*
 * Mirrors the backend's record of the agent and sends the requests that move him. Records kept or
 * told through location reach the subscription made in HookIntoEvents, which turns them into
 * agentState. Dispatches, paid speed-ups and travel cards tell location the outcome from their own
 * answer and also name UpdateAgentState as a following step. A record without a place starts
 * placeBeside, which waits for a good position and sends the agent near it.
 */
#include "map/services/agent_service.h"

#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/operators.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/map/gps_service.h"
#include "game/rewards/inventory_service.h"
#include "map/services/agent_transformations.h"
#include "platform/analytics/analytics_logger.h"

namespace Map {
namespace {

// The two values are matched by position, so latitude has to stay first.
Server::Agent::DispatchLocation toPoint(const Core::Coordinates& coordinates)
{
    return {coordinates.Latitude, coordinates.Longitude};
}

// Turns a record into the state that the rest of the game sees. Departure and arrival both at
// 10:00 give a Settled agent at the destination, although the record says he travels; with arrival
// at 10:05 he stays travelling, with both ends and both times filled.
Game::AgentState stateOf(const Game::Agent::AgentLocation& record)
{
    Game::AgentState state;
    state.State = record.AgentState();
    state.Location = record.Location();
    // He was only placed.
    if (state.IsTraveling() && record.ArrivalDate && record.ArrivalDate == record.DepartureDate) {
        // Changing the state here also keeps the travelling fields below unset, since they are
        // filled only for an agent still on his way.
        state.State = Game::Agent::AgentStateEnum::Settled;
        state.Location = record.Destination.Coordinates();
    }
    if (state.IsTraveling()) {
        state.TravellingFromLocation = record.Origin.Coordinates();
        state.TravellingFromDateTime = record.DepartureDate;
        state.TravellingToLocation = record.Destination.Coordinates();
        // A journey without an arrival date keeps its two ends but gets no arrival time.
        if (record.ArrivalDate)
            state.TravellingToDateTime = record.ArrivalDate->toUtc();
    }
    return state;
}

// A state without a place, such as one of a later version, is no new player's once he was placed.
Core::SettingsKey placementOf(const QString& player) { return {QStringLiteral("agent_placed_") + player, false}; }

// The flag is written once for each player and is not taken back here. An empty player is skipped,
// as his key would be the bare prefix, shared by whoever has no identifier.
void notePlacement(const QString& player)
{
    const Core::SettingsKey placement = placementOf(player);
    if (!player.isEmpty() && !placement.GetValue(false))
        placement.SetValue(true);
}

// Only the subcode is compared, so an error that carries another subcode counts as an answer, and
// so does having no error.
bool isUnanswered(const std::optional<Server::ErrorResponse>& error)
{
    return error && error->Subcode == Core::BackendCalls::noAnswer().Subcode;
}

}  // namespace

AgentService::AgentService()
    : AGENT_V2_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::AGENT_V2_URL)),
      AGENT_V1_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::AGENT_V1_URL))
{
}

void AgentService::HookIntoEvents(Core::ServiceRegistry& game)
{
    // Without the address nothing below is hooked up: gpsService stays null and no record becomes
    // a state.
    if (AGENT_V2_URL.isEmpty()) {
        Engine::Log::error("Failed to create the AgentService instance due to ServerConnectionConfig config is null");
        return;
    }
    gpsService = game.GetService<Game::IGPSService>();
    // The moment handed over is the arrival time as stateOf gives it, so a placement with equal
    // dates has none.
    location.TurnsAt([](const Game::Agent::AgentLocation& record) { return stateOf(record).TravellingToDateTime; });
    location
        .Subscribe([this](const Game::Agent::AgentLocation& record) {
            // Each record makes a new constant state, so whoever holds an earlier pointer keeps an
            // unchanged one. It is stored before the check below, which reads it back.
            agentState = std::make_shared<const Game::AgentState>(stateOf(record));
            if (agentState.value()->IsPlaced())
                notePlacement(Core::BackendCalls::callingPlayer().value());
            else
                firstPlacement.Start([this] { return placeBeside(); });
        })
        .until(this);
    isAgentEnabled.subscribe([this](bool enabled) { onFocus(enabled); }).until(this);
}

// Both switching on and switching off are logged, and both ask for a fresh state, but only while a
// player is signed in.
void AgentService::onFocus(bool enabled)
{
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AGENT_TOGGLED,
                              {{AnalyticsLogger::EventParams::ENABLED, enabled}});
    if (!Core::BackendCalls::callingPlayer().value().isEmpty())
        UpdateAgentState({});
}

// Leaves out the null pointer that agentState starts with, so subscribers may dereference what
// they get.
Engine::Stream<Game::AgentStatePtr> AgentService::AgentStateSubj() const
{
    return Engine::present(agentState.stream());
}

// Beside the first good position. Whether he has his place.
Engine::Task<bool> AgentService::placeBeside()
{
    const auto isGood = [](const Game::GPSResponsePtr& position) { return position && position->HasNoErrors(); };
    // Where no position ever comes, the wait goes with the service.
    const Engine::CancellationSource end(this);
    const auto position = co_await Engine::firstOf(Engine::filter(gpsService->GpsResponse(), isGood), end.token());
    // Another player may have signed in meanwhile.
    const QString player = Core::BackendCalls::callingPlayer().value();
    // Record and state are read again after the wait, as either may have changed. Without a record
    // there is nobody to place, and a placed agent must not be moved.
    if (!location.HasValue() || agentState.value()->IsPlaced())
        co_return true;
    // Where he was placed already, the backend only tells it late.
    if (placementOf(player).GetValue(false)) {
        // Asking again instead of dispatching keeps an agent who already has his place from being
        // sent beside the player.
        co_await UpdateAgentState({});
        co_return agentState.value()->IsPlaced();
    }
    const auto destination = Core::offset((*position)->Coordinates, AGENT_INITIALIZATION_OFFSET);
    // The same point goes in as destination and as player location, so the body holds it twice.
    const DispatchResponse response = co_await PostDispatchAgent(destination, destination, {});
    if (response.HasNoErrors())
        notePlacement(player);
    // The state decides, not the response: a dispatch without errors still gives false while
    // agentState shows no place, and one that failed gives true if a place came by another way.
    co_return agentState.value()->IsPlaced();
}

Engine::Task<> AgentService::UpdateAgentState(Engine::CancellationToken token)
{
    // Keep passes the converted answer to the mirror, from where the subscription updates
    // agentState; nothing is assigned here directly. An answer without content is logged unless
    // the caller cancelled it.
    const auto response =
        co_await location.Keep(Core::BackendCalls::get<Server::HttpResponseWithContent<Game::Agent::AgentLocation>>(
            AGENT_V2_URL, token, toAgentLocation));
    if (!response.Content && !token.isCancelled())
        Engine::Log::error("Get agent location response error");
}

// This read and the two after it hand the answer to the caller and leave location alone. The cards
// come from the V1 address, the speed-up offers from V2.
Engine::Task<Game::IAgentService::PriceResponse> AgentService::GetSpeedUpPrice(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<PriceResponse>(AGENT_V2_URL + QLatin1String("/speed-up/coin/cost"), token,
                                                  toSpeedUpPrice);
}

Engine::Task<Game::IAgentService::AdvertResponse> AgentService::GetSpeedUpAdvert(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<AdvertResponse>(AGENT_V2_URL + QLatin1String("/speed-up/advert/ad-reward-token"),
                                                   token, toSpeedUpAdvert);
}

Engine::Task<Game::IAgentService::CardsResponse> AgentService::GetAgentTravelCards(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<CardsResponse>(AGENT_V1_URL + QLatin1String("/cards/instant-travel"), token,
                                                  toAgentsCards);
}

Engine::Task<Game::IAgentService::DispatchResponse>
AgentService::PostDispatchAgent(Core::Coordinates destination, std::optional<Core::Coordinates> playerLocation,
                                Engine::CancellationToken token)
{
    // The body is written once and serves both as the request and as part of the change's key, so
    // dispatches to different destinations have different keys. Without a player location that
    // field is passed on empty.
    const QByteArray body = Engine::writeJson(Server::Agent::DispatchAgentBody{
        toPoint(destination), playerLocation ? std::optional(toPoint(*playerLocation)) : std::nullopt});
    return Core::BackendCalls::change({"agent", QString::fromUtf8(body)}, token,
                                      [&](auto sure) { return dispatch(body, sure); },
                                      {.Wait = 0,
                                       .Steps = {{&IAgentService::UpdateAgentState}},
                                       .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                       .Touched = Game::Touches::SendAgent});
}

// Tells location of the journey as soon as the answer is there, ahead of the refresh that
// PostDispatchAgent names as a step. An answer without content leaves the record untouched.
Engine::Task<Game::IAgentService::DispatchResponse> AgentService::dispatch(QByteArray body,
                                                                           Engine::CancellationToken token)
{
    const auto tell = location.Word();
    const auto response = co_await Core::BackendCalls::post<DispatchResponse>(AGENT_V2_URL + QLatin1String("/travel"),
                                                                              body, token, toDispatchAgent);
    // The agent is on its way also when the refresh fails.
    if (const auto& journey = response.Content)
        tell({.Origin = journey->Origin,
              .CurrentLocation = journey->CurrentLocation,
              .Destination = journey->Destination,
              .DepartureDate = journey->DepartureDate,
              .ArrivalDate = journey->ArrivalDate});
    co_return response;
}

Engine::Task<Game::IAgentService::CoinsResponse> AgentService::PostSpeedUpForCoins(Engine::CancellationToken token)
{
    const QString address = AGENT_V2_URL + QLatin1String("/speed-up/coin");
    const auto tell = location.Word();
    const auto response = co_await Core::BackendCalls::change(
        {"hurry agent"}, token,
        [&](auto sure) {
            return Core::BackendCalls::post<CoinsResponse>(address, std::nullopt, sure, toSpeedUpForCoinResponse);
        },
        {.Wait = 0,
         .Steps = {{&IAgentService::UpdateAgentState}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::HurryAgent});
    // The agent has arrived also when the refresh fails.
    const auto arrival = response.Content ? response.Content->AfterSpeedUp : std::nullopt;
    // Only an arrival with a set location is told. The new record holds just the settled place, so
    // nothing of the old journey is carried over into it.
    if (arrival && arrival->Location.IsLocationSet())
        tell({.SettledLocation = arrival->Location});
    // He may have arrived all the same: nothing more is spent on it before that is told.
    if (isUnanswered(response.Error))
        co_await UpdateAgentState({});
    co_return response;
}

Engine::Task<Game::IAgentService::UseCardResponse>
AgentService::PostUseFreeTravelCard(QString cardID, Core::Coordinates destination, Engine::CancellationToken token)
{
    // The card's identifier becomes one segment of the path, so it has to be encoded: "a/b" goes
    // out as "a%2Fb" and does not split the address.
    const QString address = AGENT_V1_URL + QLatin1String("/cards/instant-travel/") + Engine::percentEncoded(cardID);
    const QByteArray body = Engine::writeJson(Server::Agent::PostTravelCard{toPoint(destination)});
    const auto tell = location.Word();
    // The key holds card and body, so the same card used for another destination is another
    // change. The steps refresh the balance and the remaining cards as well as the agent, since
    // using a card touches more than his place.
    const auto response = co_await Core::BackendCalls::change(
        {"travel card", cardID, QString::fromUtf8(body)}, token,
        [&](auto sure) { return Core::BackendCalls::post<UseCardResponse>(address, body, sure); },
        {.Steps = {{Core::BackendCalls::soon(&Game::IPlayerService::UpdateBalance),
                    &Game::IInventoryService::GetAgentTravels, &IAgentService::UpdateAgentState}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::UseTravelCard});
    // The place told is the destination that was asked for, not one read from the answer, so it
    // may be told only when there were no errors.
    if (response.HasNoErrors())
        tell({.SettledLocation = {{destination.Latitude, destination.Longitude}}});
    // Without an answer the card may still have been used, so the state is fetched before the
    // caller gets the response and can try again.
    if (isUnanswered(response.Error))
        co_await UpdateAgentState({});
    co_return response;
}

// Claims the reward for a watched advert. Unlike the other changes it uses ANEW in place of a key
// and names no following steps, so no refresh of the agent is asked for here.
Engine::Task<Game::IAgentService::AdvertClaimResponse> AgentService::PostSpeedUpAdvert(QString advertToken,
                                                                                       Engine::CancellationToken token)
{
    const QString address = AGENT_V2_URL + QLatin1String("/speed-up/advert/ad-reward-token/claim");
    const QByteArray body = Engine::writeJson(Server::Agent::SpeedUpAdvertBody{advertToken});
    return Core::BackendCalls::change(Core::BackendCalls::ANEW, token,
                                      [&](auto sure) {
                                          return Core::BackendCalls::post<AdvertClaimResponse>(address, body, sure,
                                                                                               toPostSpeedUpForAd);
                                      },
                                      {.Wait = 0, .Touched = Game::Touches::HurryAgentByVideo});
}

}  // namespace Map
