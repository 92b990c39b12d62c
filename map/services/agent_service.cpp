#include "map/services/agent_service.h"

#include "core/session/backend_calls.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/operators.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/map/gps_service.h"
#include "game/rewards/inventory_service.h"
#include "map/services/agent_transformations.h"
#include "platform/analytics/analytics_logger.h"

namespace Services {
namespace {

namespace Mapping = Agent::ModelTransformations;

Server::Models::Agent::DispatchLocation toPoint(const Models::GPS::Coordinates& coordinates)
{
    return {coordinates.Latitude, coordinates.Longitude};
}

AgentState stateOf(const Models::Agent::AgentLocation& record)
{
    AgentState state;
    state.State = record.AgentState();
    state.Location = record.Location();
    if (state.isTraveling()) {
        state.TravellingFromLocation = record.Origin.Coordinates();
        state.TravellingFromDateTime = record.DepartureDate;
        state.TravellingToLocation = record.Destination.Coordinates();
        if (record.ArrivalDate)
            state.TravellingToDateTime = record.ArrivalDate->toUtc();
    }
    return state;
}

}  // namespace

AgentService::AgentService()
    : AGENT_V2_URL(BackendCalls::address(&Config::ServerConnectionConfig::AGENT_V2_URL)),
      AGENT_V1_URL(BackendCalls::address(&Config::ServerConnectionConfig::AGENT_V1_URL))
{
}

void AgentService::HookIntoEvents(Game& game)
{
    if (AGENT_V2_URL.isEmpty()) {
        qCritical("Failed to create the AgentService instance due to ServerConnectionConfig config is null");
        return;
    }
    gpsService = game.GetService<IGPSService>();
    isSignedIn = GameSession::GetPlayerInfo(*game.GetService<SettingsService::ISettingsService>()).isComplete();
    location.endsAt([](const Models::Agent::AgentLocation& record) { return stateOf(record).TravellingToDateTime; });
    location
        .subscribe([this](const Models::Agent::AgentLocation& record) {
            agentState = std::make_shared<const Services::AgentState>(stateOf(record));
        })
        .until(this);
    isAgentEnabled.subscribe([this](bool enabled) { onFocus(enabled); }).until(this);
    watchForFirstPlacement();
    GameSession::OnCredentialsChanged().add({this, &AgentService::onCredentialsChanged});
}

void AgentService::onCredentialsChanged(const GameSession::CredentialsEventArgs& credentials)
{
    isSignedIn = !credentials.PlayerID.isEmpty();
    watchForFirstPlacement();
}

void AgentService::onFocus(bool enabled)
{
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AGENT_TOGGLED,
                              {{AnalyticsLogger::EventParams::ENABLED, enabled}});
    if (isSignedIn)
        UpdateAgentState({});
}

Engine::Stream<AgentStatePtr> AgentService::AgentStateSubj() const { return Engine::present(agentState.stream()); }

void AgentService::watchForFirstPlacement()
{
    isAgentInitializing = false;
    // The state that is known now may be that of the player before.
    const auto states = Engine::filter(
        AgentStateSubj(), [known = agentState.value()](const AgentStatePtr& state) { return state != known; });
    initAgentSubscription =
        Engine::combineLatest(gpsService->GpsResponse(), states).subscribe([this](const auto& latest) {
            const auto& [position, state] = latest;
            if (isAgentInitializing)
                return;
            if (state->isPlaced())
                initAgentSubscription.clear();
            else if (position && position->HasNoErrors())
                placeBeside(position->Coordinates);
        });
}

Engine::Task<> AgentService::placeBeside(Models::GPS::Coordinates position)
{
    const auto destination = Utils::Extensions::CoordinatesExtensions::Offset(position, AGENT_INITIALIZATION_OFFSET);
    isAgentInitializing = true;
    const DispatchResponse response = co_await PostDispatchAgent(destination, destination, {});
    isAgentInitializing = false;
    if (response.HasNoErrors())
        initAgentSubscription.clear();
}

Engine::Task<> AgentService::UpdateAgentState(Engine::CancellationToken token)
{
    const auto response =
        co_await location.keep(BackendCalls::get<HttpResponseWithContent<Models::Agent::AgentLocation>>(
            AGENT_V2_URL, token, Mapping::ToAgentLocation));
    if (!response.Content && !token.isCancelled())
        qCritical("Get agent location response error");
}

Engine::Task<IAgentService::PriceResponse> AgentService::GetSpeedUpPrice(Engine::CancellationToken token)
{
    return BackendCalls::get<PriceResponse>(AGENT_V2_URL + QLatin1String("/speed-up/coin/cost"), token,
                                            Mapping::ToSpeedUpPrice);
}

Engine::Task<IAgentService::AdvertResponse> AgentService::GetSpeedUpAdvert(Engine::CancellationToken token)
{
    return BackendCalls::get<AdvertResponse>(AGENT_V2_URL + QLatin1String("/speed-up/advert/ad-reward-token"), token,
                                             Mapping::ToSpeedUpAdvert);
}

Engine::Task<IAgentService::CardsResponse> AgentService::GetAgentTravelCards(Engine::CancellationToken token)
{
    return BackendCalls::get<CardsResponse>(AGENT_V1_URL + QLatin1String("/cards/instant-travel"), token,
                                            Mapping::ToAgentsCards);
}

Engine::Task<IAgentService::DispatchResponse>
AgentService::PostDispatchAgent(Models::GPS::Coordinates destination,
                                std::optional<Models::GPS::Coordinates> playerLocation, Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Mapping::Wire::DispatchAgentBody{
        toPoint(destination), playerLocation ? std::optional(toPoint(*playerLocation)) : std::nullopt});
    return BackendCalls::change(
        {"agent", QString::fromUtf8(body)}, token, [&](auto sure) { return dispatch(body, sure); },
        {.Wait = 0, .Steps = {{&IAgentService::UpdateAgentState}}, .Touched = Touches::SendAgent});
}

Engine::Task<IAgentService::DispatchResponse> AgentService::dispatch(QByteArray body, Engine::CancellationToken token)
{
    const auto tell = location.word();
    const auto response = co_await BackendCalls::post<DispatchResponse>(AGENT_V2_URL + QLatin1String("/travel"), body,
                                                                        token, Mapping::ToDispatchAgent);
    // The agent is on its way also when the refresh fails.
    if (const auto& journey = response.Content)
        tell({.Origin = journey->Origin,
              .CurrentLocation = journey->CurrentLocation,
              .Destination = journey->Destination,
              .DepartureDate = journey->DepartureDate,
              .ArrivalDate = journey->ArrivalDate});
    co_return response;
}

Engine::Task<IAgentService::CoinsResponse> AgentService::PostSpeedUpForCoins(Engine::CancellationToken token)
{
    const QString address = AGENT_V2_URL + QLatin1String("/speed-up/coin");
    return BackendCalls::change(
        {"hurry agent"}, token,
        [&](auto sure) {
            return BackendCalls::post<CoinsResponse>(address, std::nullopt, sure, Mapping::ToSpeedUpForCoinResponse);
        },
        {.Wait = 0, .Steps = {{&IAgentService::UpdateAgentState}}, .Touched = Touches::HurryAgent});
}

Engine::Task<IAgentService::UseCardResponse> AgentService::PostUseFreeTravelCard(QString cardID,
                                                                                 Models::GPS::Coordinates destination,
                                                                                 Engine::CancellationToken token)
{
    const QString address = AGENT_V1_URL + QLatin1String("/cards/instant-travel/") + Engine::percentEncoded(cardID);
    const QByteArray body = Engine::writeJson(Mapping::Wire::PostTravelCard{toPoint(destination)});
    return BackendCalls::change({"travel card", cardID, QString::fromUtf8(body)}, token,
                                [&](auto sure) { return BackendCalls::post<UseCardResponse>(address, body, sure); },
                                {.Steps = {{BackendCalls::soon(&IPlayerService::UpdateBalance),
                                            &IInventoryService::GetAgentTravels, &IAgentService::UpdateAgentState}},
                                 .Touched = Touches::UseTravelCard});
}

Engine::Task<IAgentService::AdvertClaimResponse> AgentService::PostSpeedUpAdvert(QString advertToken,
                                                                                 Engine::CancellationToken token)
{
    const QString address = AGENT_V2_URL + QLatin1String("/speed-up/advert/ad-reward-token/claim");
    const QByteArray body = Engine::writeJson(Mapping::Wire::SpeedUpAdvertBody{advertToken});
    return BackendCalls::change(token,
                                [&](auto sure) {
                                    return BackendCalls::post<AdvertClaimResponse>(address, body, sure,
                                                                                   Mapping::ToPostSpeedUpForAd);
                                },
                                {.Wait = 0, .Touched = Touches::HurryAgentByVideo});
}

}  // namespace Services
