/*
 * Runs two popups of the beginner quest: one explains a task and sends the player to where it is
 * done, the other claims the final prize. Both log an error and close at once when they get no
 * payload they can use. The task popup keeps its payload for the later tap, while the reward popup
 * reads it just to show the prize and reports to analytics what the claim's answer contains.
 */
#include "dashboard/quests/quest_popups.h"

#include "core/session/game_session.h"
#include "dashboard/quests/prize_texts.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/quests_service.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"

namespace Dashboard {

int QuestItemPopup::Identifier() const { return Game::PopupIdentifier::QuestItemPopup; }

void QuestItemPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    task = Game::payloadAs<Payload>(payload);
    if (!task) {
        Engine::Log::error("No payload!");
        return Close();
    }
    closeButton->onClick.add([this] { Close(); });
    goToButton->onClick.add({this, &QuestItemPopup::onGoToUsed});
    setUI();
}

void QuestItemPopup::setUI()
{
    using Platform::AnalyticsLogger;
    background->LoadSprite(task->Config.Background);
    icon->LoadSprite(task->Config.Icon);
    infoText->SetKey(task->Config.InfoKey);
    titleText->SetKey(task->Config.NameKey);
    hintText->SetKey(task->Config.HintKey);
    // A task without an analytics name is still shown, but sends no TASK_INFO event.
    if (!task->AnalyticsTaskName.isEmpty())
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TASK_INFO,
                                  {{AnalyticsLogger::EventParams::TASK_NAME, task->AnalyticsTaskName}});
}

void QuestItemPopup::onGoToUsed()
{
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::GO_TO_TASK,
                              {{AnalyticsLogger::EventParams::TASK_NAME, task->AnalyticsTaskName}});
    // Closes first, so the callback asks for its screen or flyout after this popup has been told
    // to leave. The callback is optional.
    Close();
    if (task->GoToCallback)
        task->GoToCallback();
}

int QuestRewardPopup::Identifier() const { return Game::PopupIdentifier::QuestRewardPopup; }

void QuestRewardPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<Payload>(payload);
    if (!given) {
        Engine::Log::error("No payload!");
        return Close();
    }
    claimButton->onClick.add([this] { claimQuestReward(); });
    showPrize(given->Prize, coinsText, cashText);
}

Engine::Task<> QuestRewardPopup::claimQuestReward()
{
    using Platform::AnalyticsLogger;
    // A local of the coroutine, so it lives through the wait and is released after Close() at the
    // end.
    const UI::BusyButton busy(claimButton);
    const auto answer = co_await service<Game::IQuestsService>()->PostClaimPrize(CTS().token());
    if (answer.HasNoErrors()) {
        const auto& prize = answer.Content;
        // An answer without errors may still carry no prize; the event is then sent with both
        // amounts empty.
        AnalyticsLogger::LogEvent(
            AnalyticsLogger::Events::ALL_TASKS_COMPLETED,
            {{AnalyticsLogger::EventParams::CASH, prize ? std::optional(prize->Cash) : std::nullopt},
             {AnalyticsLogger::EventParams::COINS, prize ? std::optional(prize->Coin) : std::nullopt}});
        service<Game::IPlayerService>()->UpdateBalance({});
    } else {
        UI::showFailure(answer.Error);
    }
    // Reached after a failure too. The quests screen offers the prize again as long as the state
    // says it is finished and unclaimed.
    Close();
}

}  // namespace Dashboard
