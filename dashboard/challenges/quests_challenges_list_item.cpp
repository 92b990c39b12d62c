/*
 * Runs one task row through its states: go to the task, claim its points, done. Init fills the row
 * from its payload, and toggleClaimButton turns the two flags into what is visible. A click on the
 * first button is reported and then sent on by goToCategory, while the second starts claim, which
 * updates the flags from the backend's answer. Both report through the same method, so their
 * events carry the same fields.
 */
#include "dashboard/challenges/quests_challenges_list_item.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {
namespace {

void goToCategory(const QString& category)
{
    using Game::FocusTarget;
    using Game::MapContext;
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    const auto openMap = [navigator](MapContext context, FocusTarget focus = FocusTarget::Player) {
        navigator->OpenScreen(Game::ScreenIdentifier::MapScreen,
                              std::make_shared<Game::MapScreenPayload>(context, focus), false);
    };
    // The categories are matched exactly. One that is not listed opens the map without a context,
    // so a new category still leads somewhere.
    if (category == u"dashboard")
        navigator->OpenScreen(Game::ScreenIdentifier::DashboardScreen, {}, false);
    else if (category == u"bank")
        navigator->EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout);
    else if (category == u"boost" || category == u"portfolio")
        openMap(MapContext::Portfolio);
    else if (category == u"nearby")
        openMap(MapContext::Buy);
    else if (category == u"nearby-agent")
        openMap(MapContext::None, FocusTarget::Agent);
    else
        openMap(MapContext::None);
    // This category has also taken the last branch above, so the map is opened first and the
    // flyout is queued after it.
    if (category == u"trend")
        navigator->EnqueueFlyout(Game::FlyoutIdentifier::TrendsFlyout);
}

}  // namespace

void QuestsChallengesListItem::onCreated()
{
    Behaviour::onCreated();
    goToBtn->onClick.add({this, &QuestsChallengesListItem::goToTask});
    claimBtn->onClick.add([this] { claim(); });
}

void QuestsChallengesListItem::Init(const Payload& given)
{
    payload = given;
    const auto& task = payload.ChallengePayload;
    // The index starts at zero, so the first row gets the even picture and the second the odd one.
    backgroundImage->LoadSprite(LIST_BUNDLE, LIST_BUNDLE,
                                payload.Index % 2 ? LIST_BUNDLE_ITEM_ODD : LIST_BUNDLE_ITEM_EVEN);
    Engine::Log::info("quests challenges {0} {1} {2} {3}", payload.ChallengeId, task.TaskId,
                      task.Finished ? "True" : "False", task.Claimed ? "True" : "False");
    toggleClaimButton(task.Claimed, task.Finished);
    // A task with the id "visit" gets the text of the key "visit_task".
    description->SetKey(task.TaskId + QStringLiteral("_task"));
    pointRewards->setText(QString::number(task.Points));
}

// Not finished shows the go button, finished but unclaimed the claim button, and finished and
// claimed the check mark with the mask. Claimed but not finished shows none of them.
void QuestsChallengesListItem::toggleClaimButton(bool isTaskClaimed, bool isTaskFinished)
{
    goToBtn->setActive(!isTaskFinished && !isTaskClaimed);
    claimBtn->setActive(isTaskFinished && !isTaskClaimed);
    finishedCheckMark->setActive(isTaskFinished && isTaskClaimed);
    alphaMask->setActive(isTaskFinished && isTaskClaimed);
}

Engine::Task<> QuestsChallengesListItem::claim()
{
    // Copied before the wait, since Init may replace the payload meanwhile.
    const QString taskId = payload.ChallengePayload.TaskId;
    // Lives until the coroutine ends, through each of its returns.
    const UI::BusyButton busy(claimBtn);
    auto* const questsChallenges = service<Game::IQuestsChallengesService>();
    const auto answer = co_await questsChallenges->PutClaimQuest(taskId, payload.ChallengeId, {});
    auto& task = payload.ChallengePayload;
    // A new period may have brought another task to this row.
    if (!answer || task.TaskId != taskId)
        co_return;
    // The answer decides, not the request: a task listed as finished but not as claimed keeps its
    // claim button.
    task.Claimed = answer->Content && answer->Content->ClaimedTasks.contains(taskId);
    task.Finished = answer->Content && answer->Content->FinishedTasks.contains(taskId);
    toggleClaimButton(task.Claimed, task.Finished);
    // The row may have gone during the wait, and then nothing is reported.
    if (isLive())
        report(Platform::AnalyticsLogger::Events::TASK_CLAIM);
}

void QuestsChallengesListItem::goToTask()
{
    // Reported first, because the next call may lead away from this screen.
    report(Platform::AnalyticsLogger::Events::GO_TO_TASK);
    goToCategory(payload.ChallengePayload.Category);
}

void QuestsChallengesListItem::report(const QString& event) const
{
    using Params = Platform::AnalyticsLogger::EventParams;
    Platform::AnalyticsLogger::LogEvent(event, {{Params::TASKS_TYPE, payload.ChallengeId},
                                                {Params::TASK_NAME, payload.ChallengePayload.TaskId},
                                                {Params::TASK_STARS, payload.ChallengePayload.Points}});
}

}  // namespace Dashboard
