/*
 * Ties the task rows, the chest bar and the countdown to one copy of the challenge, which take
 * replaces as a whole. Init has to come before OnTabOpen, which reads that copy.
 */
#pragma once
#include "dashboard/challenges/quest_challenge_progress.h"
#include "dashboard/challenges/quests_challenges_list_item.h"
#include "engine/object/layout_part.h"
#include "ui/countdown/countdown.h"
#include "ui/tabs/tab.h"

namespace Dashboard {

// The page of one challenge. Its layout is ChallengePage.
class QuestTab : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, body)
    LAYOUT_PART(Engine::Behaviour, emptyPage)  // in its place, without a challenge
    LAYOUT_PART(Engine::Behaviour, content)    // gets the rows
    LAYOUT_TEMPLATE(challengeListItem)
    LAYOUT_PART(UI::TranslatableText, challengeTitle)
    LAYOUT_PART(Dashboard::QuestChallengeProgress, challengeProgress)
    LAYOUT_PART(Engine::Behaviour, timer)
    LAYOUT_PART(UI::ExtendedText, timerText)

public:
    struct Payload {
        // Empty when there is no challenge for this tab; emptyPage is then shown.
        std::optional<Game::QuestsChallenges::QuestsChallenges> QuestsChallenges;
        std::function<void()> OnCloseCallback;
    };

    using Tab::Tab;

    void Init(const Payload& payload);
    void OnTabOpen() override;

private:
    void close();
    void take(const QList<Game::QuestsChallenges::QuestsChallenges>& all);
    void showTasks();
    void reportTasks() const;
    void readEnd();
    // Gives back whether the fetch succeeded.
    Engine::Task<bool> beginPeriod();
    void hideRemainingTaskIfChallengeFinished();

    // If empty after Init it stays so. take, showTasks, readEnd and reportTasks read it unchecked,
    // and must run only when it is set.
    std::optional<Game::QuestsChallenges::QuestsChallenges> challengeData;
    std::function<void()> onCloseCallback;
    // The row at index i shows the task at index i.
    std::vector<QuestsChallengesListItem*> spawnedItems;
    Engine::DateTime refreshTimer;  // the end of the period
    UI::Countdown countdown;
};

}  // namespace Dashboard
