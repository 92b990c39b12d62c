/*
 * Keeps the page of one challenge in step with the service. Init stores the challenge and
 * subscribes to the service's stream, and each list that arrives there goes through take, which
 * redraws rows, chests and end time. OnTabOpen does not fill the rows itself: it chooses between
 * body and empty page, starts the countdown and reports the tasks. When the period ends, the
 * countdown calls beginPeriod to fetch the next one.
 */
#include "dashboard/challenges/quest_tab.h"

#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "dashboard/challenges/keep_copies.h"
#include "game/dashboard/quests_challenges_service.h"
#include "platform/analytics/analytics_logger.h"

namespace Dashboard {

void QuestTab::Init(const Payload& payload)
{
    challengeData = payload.QuestsChallenges;
    onCloseCallback = payload.OnCloseCallback;
    closeButton->onClick.add({this, &QuestTab::close});
    // Without a challenge there is no subscription, so take can rely on challengeData being set.
    if (challengeData)
        service<Game::IQuestsChallengesService>()
            ->Challenges()
            .subscribe([this](const auto& all) { take(all); })
            .until(this);
}

void QuestTab::OnTabOpen()
{
    Tab::OnTabOpen();
    body->setActive(challengeData.has_value());
    emptyPage->setActive(!challengeData);
    if (!challengeData)
        return;
    challengeTitle->SetKey(challengeData->ChallengeId);
    // Start is given refreshTimer, so the end has to be read first.
    readEnd();
    countdown.Start(this, refreshTimer, {.label = timerText, .reload = [this](bool) { return beginPeriod(); }});
    reportTasks();
}

void QuestTab::take(const QList<Game::QuestsChallenges::QuestsChallenges>& all)
{
    const auto told =
        Core::firstWith(all, &Game::QuestsChallenges::QuestsChallenges::ChallengeId, challengeData->ChallengeId);
    // A list without this challenge leaves the page as it is.
    if (!told)
        return;
    challengeData = told;
    showTasks();
    readEnd();
    countdown.SetEnd(refreshTimer);
}

void QuestTab::close()
{
    OnTabClose();
    // The copy stays valid during the call, even if leaving the screen removes this page and its
    // member.
    if (const auto leave = onCloseCallback)
        leave();
}

void QuestTab::readEnd()
{
    // A date that can't be parsed falls back to a default DateTime. The timer is hidden when the
    // end is the minimum date.
    const auto end = Engine::DateTime::parse(challengeData->EndDate).value_or(Engine::DateTime());
    // A date without a zone is the backend's.
    refreshTimer = end.kind() == Engine::DateKind::Unspecified ? end.as(Engine::DateKind::Utc) : end.toUtc();
    timer->setActive(!refreshTimer.isMinimum());
}

void QuestTab::showTasks()
{
    const Game::QuestsChallenges::QuestsChallenges& challenge = *challengeData;
    // Rows are reused, so one that showed an old task may get a new one through Init.
    keepCopies(spawnedItems, challenge.Tasks.size(), challengeListItem, content);
    for (int i = 0; i < challenge.Tasks.size(); ++i) {
        const Game::QuestsChallenges::Challenges& task = challenge.Tasks[i];
        spawnedItems[std::size_t(i)]->Init({task, i, challenge.ChallengeId});
    }
    challengeProgress->Init(challenge);
    // Comes after the loop, because it asks the rows about the tasks they have just been given.
    hideRemainingTaskIfChallengeFinished();
}

void QuestTab::reportTasks() const
{
    using Platform::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    const Game::QuestsChallenges::QuestsChallenges& challenge = *challengeData;
    for (const Game::QuestsChallenges::Challenges& task : challenge.Tasks) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_TASKS, {{Params::TASKS_TYPE, challenge.ChallengeId},
                                                                        {Params::CHEST_STARS, challenge.PlayerPoints},
                                                                        {Params::TASK_NAME, task.TaskId},
                                                                        {Params::TASK_STARS, task.Points},
                                                                        {Params::COMPLETED_TASK, task.Finished}});
    }
}

void QuestTab::hideRemainingTaskIfChallengeFinished()
{
    // This is also true for a challenge without any rewards.
    const bool isOver =
        std::ranges::all_of(challengeData->Rewards, &Game::QuestsChallenges::ChallengeCheckpoint::Claimed);
    // Once all chests are claimed, only tasks both finished and claimed stay. A finished task with
    // unclaimed points is hidden too.
    for (QuestsChallengesListItem* row : spawnedItems)
        row->setActive(!isOver || !row->IsTaskNotFinished());
}

// The new ones come by the service's stream.
Engine::Task<bool> QuestTab::beginPeriod()
{
    using Game::IQuestsChallengesService;
    const bool isTold = (co_await service<IQuestsChallengesService>()->GetQuestChallenges(CTS().token())).has_value();
    if (isTold)
        reportTasks();
    co_return isTold;
}

}  // namespace Dashboard
