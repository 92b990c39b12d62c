/*
 * Asks the player to confirm a journey of the agent and sends the dispatch. Show stores both ends
 * and activates the dialog; while it is enabled, it follows the focus and the journey settings,
 * from which the duration is worked out. Confirming goes through the distance check and moveAgent
 * before the dialog hides and onConfirm runs. A cancellation source made for each showing ties a
 * running dispatch to the dialog that started it.
 */
#include "nearby/agent/confirm_relocation_dialog.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/location_service.h"
#include "nearby/agent/agent_journey.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/unknown.h"

namespace Nearby {
namespace {

using Core::distanceCoordinates;

// A failed dispatch is reported too, with zeros.
void reportMove(const std::optional<Game::Agent::DispatchAgentResponse>& answer)
{
    using Platform::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    // The travel time is the difference of the two dates: a departure at 10:00 and an arrival at
    // 10:45 give 2700 seconds.
    const auto trip = answer.value_or(Game::Agent::DispatchAgentResponse());
    // Either end may lack coordinates, and the distance is then reported as 0.0.
    const auto from = trip.CurrentLocation.Coordinates(), to = trip.Destination.Coordinates();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AGENT_MOVE,
                              {{Params::AGENT_TRAVEL_TIME, (trip.ArrivalDate - trip.DepartureDate).totalSeconds()},
                               {Params::AGENT_DISTANCE, from && to ? distanceCoordinates(*from, *to) : 0.0},
                               {Params::AGENT_LAT, trip.Destination.Latitude.value_or(0)},
                               {Params::AGENT_LON, trip.Destination.Longitude.value_or(0)}});
}

}  // namespace

void ConfirmRelocationDialog::onCreated()
{
    Behaviour::onCreated();
    agentService = service<Game::IAgentService>();
    // The lambda drops the Task that ConfirmRelocation returns; CancelRelocation returns nothing
    // and is bound directly.
    confirmBtn->onClick.add([this] { ConfirmRelocation(); });
    cancelBtn->onClick.add({this, &ConfirmRelocationDialog::CancelRelocation});
}

void ConfirmRelocationDialog::onEnabled()
{
    Behaviour::onEnabled();
    // onDisabled cancels the source, and a cancelled one could not serve the next showing.
    CTS = Engine::CancellationSource(this);
    // Leaving the agent's side counts as a cancel, so onCancel runs without a click.
    agentService->IsFocusOnAgent()
        .subscribe([this](bool isOnAgent) {
            if (!isOnAgent)
                CancelRelocation();
        })
        .untilHidden(this);
    Journey::settings()
        .subscribe([this](const Core::AgentConfig& settings) {
            config = settings;
            showDuration();
        })
        .untilHidden(this);
}

void ConfirmRelocationDialog::onDisabled()
{
    // A dispatch still waiting for its answer then ends in moveAgent without a message, and
    // onConfirm is not run.
    CTS.cancel();
    Behaviour::onDisabled();
}

void ConfirmRelocationDialog::Setup(const Engine::Action<>& relocationConfirmCallback,
                                    const Engine::Action<>& relocationCancelCallback)
{
    onConfirm = relocationConfirmCallback;
    onCancel = relocationCancelCallback;
}

void ConfirmRelocationDialog::Show(std::optional<Core::Coordinates> sourceLocation, Core::Coordinates target)
{
    agentCurrentLocation = sourceLocation;
    targetLocation = target;
    setActive(true);
    // When the dialog is already active, setActive does not enable it again, so the new target's
    // duration has to be written here.
    showDuration();
}

void ConfirmRelocationDialog::showDuration()
{
    const auto takes = duration();
    // Unknown settings show the placeholder, a missing source shows nothing, and with both known
    // the time is shown.
    relocationDurationText->setText(!config ? UI::UNKNOWN
                                    : takes ? Core::DateAndTime::ToTwoSignificant(*takes)
                                            : QString());
}

std::optional<Engine::TimeSpan> ConfirmRelocationDialog::duration() const
{
    if (!config || !agentCurrentLocation)
        return std::nullopt;
    return Journey::duration(distanceCoordinates(*agentCurrentLocation, targetLocation), config->Speed);
}

bool ConfirmRelocationDialog::RefusesForNothing() const
{
    constexpr double NOTHING = 5;  // metres
    // At 3 metres the player gets the hint and the dispatch is refused; at exactly 5 it goes
    // ahead. An unknown source does not block it, as there is no distance to judge by.
    if (!isActive() || !agentCurrentLocation || distanceCoordinates(*agentCurrentLocation, targetLocation) >= NOTHING)
        return false;
    UI::showToastOfKey(QStringLiteral("agent_relocation_hint"));
    return true;
}

Engine::Task<> ConfirmRelocationDialog::ConfirmRelocation()
{
    if (RefusesForNothing())
        co_return;
    // Taken before the wait, because a later showing replaces CTS, and this call must stay tied to
    // the showing in which it began.
    const Engine::CancellationToken token = CTS.token();
    if (!co_await moveAgent(token) || token.isCancelled())
        co_return;
    // Hiding runs onDisabled, which cancels the token, so the check above has to come first.
    setActive(false);
    onConfirm();
}

bool ConfirmRelocationDialog::isTravelling() const
{
    // A state that is not known yet counts as not travelling.
    const auto state = agentService->AgentState().value();
    return state && state->IsTraveling();
}

Engine::Task<bool> ConfirmRelocationDialog::moveAgent(Engine::CancellationToken token)
{
    // Returns true, so the dialog closes as after a dispatch, but nothing is sent or reported a
    // second time.
    if (isTravelling()) {
        Engine::Log::error("Agent is already moving");
        co_return true;
    }
    // IsSending goes by whether this button is interactable.
    const UI::BusyButton busy(confirmBtn);
    // What is sent cannot be called back.
    cancelBtn->setInteractable(false);
    const auto player = service<Game::ILocationService>()->PlayerLocation().value();
    const auto response = co_await agentService->PostDispatchAgent(
        targetLocation, player ? std::optional(player->Coordinates) : std::nullopt, token);
    // Done before the token is checked, or a dialog hidden during the wait would come back with a
    // dead cancel button.
    cancelBtn->setInteractable(true);
    if (token.isCancelled())
        co_return false;
    if (!response.HasNoErrors())
        UI::showFailure(response.Error);
    reportMove(response.Content);
    // The answer alone may have been lost.
    co_return response.HasNoErrors() || isTravelling();
}

void ConfirmRelocationDialog::CancelRelocation()
{
    setActive(false);
    onCancel();
}

}  // namespace Nearby
