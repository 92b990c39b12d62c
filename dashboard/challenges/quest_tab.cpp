#include "dashboard/challenges/quest_tab.h"

#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "dashboard/challenges/keep_copies.h"
#include "engine/reactive/operators.h"
#include "game/changes.h"
#include "game/dashboard/quests_challenges_service.h"
#include "platform/analytics/analytics_logger.h"

namespace UI::Screens::Quests {

namespace Model = Models::QuestsChallenges;

Engine::Task<std::optional<QList<Model::QuestsChallenges>>> GetQuestsChallenges(Engine::CancellationToken token)
{
    if (token.isCancelled())
        co_return std::nullopt;
    auto* const questsChallenges = service<Services::QuestsChallenges::IQuestsChallengesService>();
    const auto summary = co_await questsChallenges->GetQuestChallenges(token);
    if (token.isCancelled())
        co_return std::nullopt;
    if (!summary)
        qCritical("Response from quests challenges is null");
    co_return summary ? summary->Content : std::nullopt;
}

void QuestTab::Init(const Payload& payload)
{
    challengeData = payload.QuestsChallenges;
    onCloseCallback = payload.OnCloseCallback;
    closeButton->onClick.add({this, &QuestTab::Close});
}

void QuestTab::OnTabOpen()
{
    Tab::OnTabOpen();
    body->setActive(challengeData.has_value());
    emptyPage->setActive(!challengeData);
    if (!challengeData)
        return;
    challengeTitle->SetKey(challengeData->ChallengeId);
    showTasks();
    reportTasks();
    readEnd();
    countdown.start(this, refreshTimer, {.label = timerText, .reload = [this](bool) { return beginPeriod(); }});
    // A task may be done from here, by what its button opens.
    Disposables() +=
        Engine::queued(BackendCalls::touchesOf(Holds::Tasks)).subscribe([this](const auto&) { RefreshData(); });
}

void QuestTab::Close()
{
    OnTabClose();
    if (const auto leave = onCloseCallback)
        leave();
}

void QuestTab::readEnd()
{
    const auto end = Engine::DateTime::parse(challengeData->EndDate).value_or(Engine::DateTime());
    // A date without a zone is the backend's.
    refreshTimer = end.kind() == Engine::DateKind::Unspecified ? end.as(Engine::DateKind::Utc) : end.toUtc();
    timer->setActive(!refreshTimer.isMinimum());
}

void QuestTab::showTasks()
{
    const Model::QuestsChallenges& challenge = *challengeData;
    keepCopies(spawnedItems, challenge.Tasks.size(), challengeListItem, content);
    for (int i = 0; i < challenge.Tasks.size(); ++i) {
        const Model::Challenges& task = challenge.Tasks[i];
        spawnedItems[std::size_t(i)]->Init(
            {task, i, challenge.ChallengeId, [this](const Model::Challenges& claimed) { RewardClaimed(claimed); }});
    }
    showProgress();
}

void QuestTab::reportTasks() const
{
    using GameServices::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    const Model::QuestsChallenges& challenge = *challengeData;
    for (const Model::Challenges& task : challenge.Tasks) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_TASKS, {{Params::TASKS_TYPE, challenge.ChallengeId},
                                                                        {Params::CHEST_STARS, challenge.PlayerPoints},
                                                                        {Params::TASK_NAME, task.TaskId},
                                                                        {Params::TASK_STARS, task.Points},
                                                                        {Params::COMPLETED_TASK, task.Finished}});
    }
}

void QuestTab::showProgress()
{
    challengeProgress->Init({*challengeData, [this](const QString& checkpointId) { onChestClaimed(checkpointId); }});
    HideRemainigTaskIfChallengeFinished();
}

void QuestTab::HideRemainigTaskIfChallengeFinished()
{
    const bool isOver = std::ranges::all_of(challengeData->Rewards, &Model::ChallengeCheckpoint::Claimed);
    for (QuestsChallengesListItem* row : spawnedItems)
        row->setActive(!isOver || !row->IsTaskNotFinished());
}

Engine::Task<bool> QuestTab::fetch(Engine::CancellationToken token)
{
    const int number = ++latestFetch;
    const auto challenges = co_await GetQuestsChallenges(token);
    const auto fresh = Auxiliary::firstWith(challenges.value_or(QList<Model::QuestsChallenges>()),
                                            &Model::QuestsChallenges::ChallengeId, challengeData->ChallengeId);
    if (!fresh || number != latestFetch)
        co_return false;
    challengeData = fresh;
    co_return true;
}

Engine::Task<bool> QuestTab::RefreshData()
{
    if (!challengeData || !co_await fetch(CTS().token()))
        co_return false;
    showTasks();
    readEnd();
    countdown.setEnd(refreshTimer);
    co_return true;
}

Engine::Task<bool> QuestTab::beginPeriod()
{
    const bool isNew = co_await RefreshData();
    if (isNew)
        reportTasks();
    co_return isNew;
}

// An open page follows what the claim has touched. One that was left meanwhile would come back with the old points.
Engine::Task<> QuestTab::RewardClaimed(Model::Challenges task)
{
    for (Model::Challenges& kept : challengeData->Tasks) {
        if (kept.TaskId == task.TaskId)
            kept = task;
    }
    if (!isLive() && co_await fetch({}) && isLive())
        showProgress();
}

void QuestTab::onChestClaimed(const QString& checkpointId)
{
    for (Model::ChallengeCheckpoint& kept : challengeData->Rewards)
        kept.Claimed = kept.Claimed || kept.CheckpointId == checkpointId;
}

}  // namespace UI::Screens::Quests
