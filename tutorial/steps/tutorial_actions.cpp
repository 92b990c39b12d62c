/*
 * Carries out the actions that a step invokes on its occasions. Some turn back to the step or its
 * tutorial, some reach a tutorial through service<>(), and others only log an event.
 */
#include "tutorial/steps/tutorial_actions.h"

#include "core/session/game_session.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/attribution_sdk.h"
#include "tutorial/services/tutorial_services.h"

using Platform::AnalyticsLogger;

namespace Tutorial {

void MakeStepDoneAction::Invoke(TutorialStep& step)
{
    // Runs the step's ON_DONE actions before it returns, so they come before the tutorial hears of
    // it.
    step.MarkAsDone();
    step.Tutorial().DoneStep(step.Config());
}

void NextStepAction::Invoke(TutorialStep& step) { step.Tutorial().NextStep(nextStep); }

void OfflineTutorialCompleteAction::Invoke(TutorialStep&) { service<Game::IOfflineTutorial>()->Complete(); }

void OnlineTutorialCompleteAction::Invoke(TutorialStep&) { service<Game::IOnlineTutorial>()->Complete(); }

void EndTutorial::Invoke(TutorialStep&)
{
    Engine::OrderedMap<QString> values;
    values.insert("af_success", "true");
    values.insert("af_content_id", "offline");
    values.insert("af_content_type", "offline");
    Platform::AttributionSdk::Instance().LogEvent("af_tutorial_completion", values);
    // Used instead of Complete() because it also marks the tutorial done and opens the log-in
    // screen.
    service<OfflineTutorialService>()->LeaveForLogIn();
}

void TutorialEvent::Invoke(TutorialStep&) { AnalyticsLogger::LogEvent(eventName); }

// Ignores the inherited eventName; event and skill are fixed.
void ZanthoTutorialEvent::Invoke(TutorialStep&)
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_ONLINE_SKILL,
                              {{AnalyticsLogger::EventParams::SKILL_ID, QStringLiteral("zantho")}});
}

}  // namespace Tutorial
