#pragma once
#include "dashboard/challenges/quest_challenge_progress.h"
#include "dashboard/challenges/quests_challenges_list_item.h"
#include "engine/object/layout_part.h"
#include "ui/countdown/countdown.h"
#include "ui/tabs/tab.h"

namespace UI::Screens::Quests {

// All current challenges; nothing when the request failed or was cancelled.
Engine::Task<std::optional<QList<Models::QuestsChallenges::QuestsChallenges>>>
GetQuestsChallenges(Engine::CancellationToken token);

// The page of one challenge. It keeps what claims and reloads have changed, so it opens as it was left. Its layout is
// ChallengePage.
class QuestTab : public UI::TabsGroup::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, body)
    LAYOUT_PART(Engine::Behaviour, emptyPage)  // in its place, without a challenge
    LAYOUT_PART(Engine::Behaviour, content)    // gets the rows
    LAYOUT_TEMPLATE(challengeListItem)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, challengeTitle)
    LAYOUT_PART(UI::Screens::Quests::QuestChallengeProgress, challengeProgress)
    LAYOUT_PART(Engine::Behaviour, timer)
    LAYOUT_PART(UI::ExtendedText, timerText)

public:
    struct Payload {
        std::optional<Models::QuestsChallenges::QuestsChallenges> QuestsChallenges;
        std::function<void()> OnCloseCallback;
    };

    using Tab::Tab;

    void Init(const Payload& payload);
    void OnTabOpen() override;
    Engine::Task<bool> RefreshData();

private:
    void Close();
    void showTasks();
    void reportTasks() const;
    void showProgress();
    void readEnd();
    // Whether the page has got a newer state of its challenge.
    Engine::Task<bool> fetch(Engine::CancellationToken token);
    Engine::Task<bool> beginPeriod();
    Engine::Task<> RewardClaimed(Models::QuestsChallenges::Challenges task);
    void onChestClaimed(const QString& checkpointId);
    void HideRemainigTaskIfChallengeFinished();  // sic

    std::optional<Models::QuestsChallenges::QuestsChallenges> challengeData;
    std::function<void()> onCloseCallback;
    std::vector<QuestsChallengesListItem*> spawnedItems;
    Engine::DateTime refreshTimer;  // the end of the period
    UI::Countdown countdown;
    int latestFetch = 0;
};

}  // namespace UI::Screens::Quests
