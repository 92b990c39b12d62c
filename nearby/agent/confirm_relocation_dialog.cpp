#include "nearby/agent/confirm_relocation_dialog.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "game/map/agent_service.h"
#include "game/map/location_service.h"
#include "nearby/agent/agent_journey.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"

namespace UI::Agent {
namespace {

using ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates;

// A failed dispatch is reported too, with zeros.
void reportMove(const std::optional<Models::Agent::DispatchAgentResponse>& answer)
{
    using GameServices::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    const auto trip = answer.value_or(Models::Agent::DispatchAgentResponse());
    const auto from = trip.CurrentLocation.Coordinates(), to = trip.Destination.Coordinates();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AGENT_MOVE,
                              {{Params::AGENT_TRAVEL_TIME, (trip.ArrivalDate - trip.DepartureDate).totalSeconds()},
                               {Params::AGENT_DISTANCE, from && to ? DistanceCoordinates(*from, *to) : 0.0},
                               {Params::AGENT_LAT, trip.Destination.Latitude.value_or(0)},
                               {Params::AGENT_LON, trip.Destination.Longitude.value_or(0)}});
}

}  // namespace

void ConfirmRelocationDialog::onCreated()
{
    Behaviour::onCreated();
    agentService = service<Services::IAgentService>();
    confirmBtn->onClick.add([this] { ConfirmRelocation(); });
    cancelBtn->onClick.add({this, &ConfirmRelocationDialog::CancelRelocation});
}

void ConfirmRelocationDialog::onEnabled()
{
    Behaviour::onEnabled();
    CTS = Engine::CancellationSource(this);
    agentService->IsFocusOnAgent()
        .subscribe([this](bool isOnAgent) {
            if (!isOnAgent)
                CancelRelocation();
        })
        .untilHidden(this);
    Journey::settings()
        .subscribe([this](const Models::Configs::AgentConfig& settings) {
            config = settings;
            showDuration();
        })
        .untilHidden(this);
}

void ConfirmRelocationDialog::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

void ConfirmRelocationDialog::Setup(const Engine::Action<>& relocationConfirmCallback,
                                    const Engine::Action<>& relocationCancelCallback)
{
    onConfirm = relocationConfirmCallback;
    onCancel = relocationCancelCallback;
}

void ConfirmRelocationDialog::Show(std::optional<Models::GPS::Coordinates> sourceLocation,
                                   Models::GPS::Coordinates target)
{
    agentCurrentLocation = sourceLocation;
    targetLocation = target;
    setActive(true);
    showDuration();
}

void ConfirmRelocationDialog::showDuration()
{
    const auto takes = duration();
    relocationDurationText->setText(!config ? QStringLiteral("-")
                                    : takes ? Auxiliary::DateAndTime::ToTwoSignificant(*takes)
                                            : QString());
}

std::optional<Engine::TimeSpan> ConfirmRelocationDialog::duration() const
{
    if (!config || !agentCurrentLocation)
        return std::nullopt;
    return Journey::duration(DistanceCoordinates(*agentCurrentLocation, targetLocation), config->Speed);
}

bool ConfirmRelocationDialog::RefusesForNothing() const
{
    if (!isActive() || duration() != Engine::TimeSpan())
        return false;
    showToastOfKey(QStringLiteral("agent_relocation_hint"));
    return true;
}

Engine::Task<> ConfirmRelocationDialog::ConfirmRelocation()
{
    if (RefusesForNothing())
        co_return;
    const Engine::CancellationToken token = CTS.token();
    if (!co_await MoveAgent(token) || token.isCancelled())
        co_return;
    setActive(false);
    onConfirm();
}

bool ConfirmRelocationDialog::isTravelling() const
{
    const auto state = agentService->AgentState().value();
    return state && state->isTraveling();
}

Engine::Task<bool> ConfirmRelocationDialog::MoveAgent(Engine::CancellationToken token)
{
    if (isTravelling()) {
        qCritical("Agent is already moving");
        co_return true;
    }
    const Buttons::BusyButton busy(confirmBtn);
    // What is sent cannot be called back.
    cancelBtn->setInteractable(false);
    const auto player = service<Services::ILocationService>()->PlayerLocation().value();
    const auto response = co_await agentService->PostDispatchAgent(
        targetLocation, player ? std::optional(player->Coordinates) : std::nullopt, token);
    cancelBtn->setInteractable(true);
    if (token.isCancelled())
        co_return false;
    if (!response.HasNoErrors())
        showFailure(response.Error);
    reportMove(response.Content);
    // The answer alone may have been lost.
    co_return response.HasNoErrors() || isTravelling();
}

void ConfirmRelocationDialog::CancelRelocation()
{
    setActive(false);
    onCancel();
}

}  // namespace UI::Agent
