/*
 * Runs the life of one overlay: prepared hidden, activated, marked done, destroyed. Prepare() must
 * come first, since activation needs a config and skipping needs the service. The state keeps the
 * order, and each occasion runs the actions configured for it.
 */
#include "tutorial/steps/tutorial_step.h"

#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "tutorial/services/tutorial_service.h"

namespace Tutorial {
namespace {

// Above all flyouts and popups, below those that report a failure.
constexpr int OVERLAY_ORDER = 70;

}  // namespace

int TutorialStep::Identifier() const { return Game::ScreenIdentifier::TutorialScreen; }

void TutorialStep::Prepare(TutorialService& tutorial, const StepConfig& stepConfig)
{
    service = &tutorial;
    config = stepConfig;
    setObjectName(config->StepName());
    setOrder(OVERLAY_ORDER);
    setActive(false);
}

// Has no condition of its own: it waits for the end of the frame and passes on the result of that
// wait.
Engine::Task<bool> TutorialStep::CanShow() { co_return co_await Engine::endOfFrame(); }

void TutorialStep::Activate()
{
    if (state != TutorialStepState::NONE) {
        Engine::Log::error("The step {0} cannot be activated in the state {1}", name(), int(state));
        return;
    }
    if (!config) {
        Engine::Log::error("Corresponding config for: {0} is not set!", name());
        return;
    }
    state = TutorialStepState::ACTIVE;
    setActive(true);
    layout->OnPositiveButtonClick.add({this, &TutorialStep::OnPositiveAction});
    layout->OnSkipButtonClick.add({this, &TutorialStep::OnSkipButtonClick});
    // Comes last because an action may mark the step done at once. Run any earlier, the lines
    // above would set the state back to ACTIVE or add the handlers again after MarkAsDone() had
    // removed them.
    run(TutorialStepActions::ON_ACTIVATE);
}

void TutorialStep::MarkAsDone()
{
    // The state changes before any action runs, so an ON_DONE action that calls MarkAsDone() again
    // returns here and the actions run once.
    if (std::exchange(state, TutorialStepState::DONE) == TutorialStepState::DONE)
        return;
    layout->OnPositiveButtonClick.remove({this, &TutorialStep::OnPositiveAction});
    layout->OnSkipButtonClick.remove({this, &TutorialStep::OnSkipButtonClick});
    run(TutorialStepActions::ON_DONE);
}

// Runs no actions; those for ON_DONE come only through MarkAsDone().
void TutorialStep::Deactivate()
{
    state = TutorialStepState::NONE;
    destroy();
}

void TutorialStep::OnSkipButtonClick()
{
    Platform::AnalyticsLogger::LogEvent(QStringLiteral("t_skip"));
    // Skipping thus runs the ON_DONE actions too, before the whole tutorial is skipped.
    MarkAsDone();
    service->Skip();
}

void TutorialStep::run(TutorialStepActions::TutorialStepActionType type)
{
    // Gathered first: one of them may destroy the step, and the others still run.
    std::vector<ITutorialAction*> actions;
    for (const TutorialStepActions* entry : getAllBelow<TutorialStepActions>()) {
        if (entry->actionType == type)
            std::ranges::copy(entry->getAllBelow<ITutorialAction>(), std::back_inserter(actions));
    }
    for (ITutorialAction* action : actions)
        action->Invoke(*this);
}

}  // namespace Tutorial
