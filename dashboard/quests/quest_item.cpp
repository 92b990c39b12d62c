/*
 * Fills one row of the beginner quest and, while its task hasn't been done yet, opens an
 * explaining popup on a tap. The row gives the popup a callback that leads to where the task is
 * done, so the choice of destination stays here.
 */
#include "dashboard/quests/quest_item.h"

#include "engine/text/logging.h"
#include "game/bank/transaction_payload.h"
#include "game/dashboard/quest_popup_payloads.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {
namespace {

// Leads to the place where a task of this type is done. Each case returns, so just a type without
// a destination reaches the error after the switch. There is no default label, which lets
// compilers warn about an enumerator without a case.
void goToQuest(Core::QuestType type)
{
    using Core::QuestType;
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    const auto openMap = [navigator](Game::FocusTarget focus) {
        navigator->OpenScreen(Game::ScreenIdentifier::MapScreen,
                              std::make_shared<Game::MapScreenPayload>(Game::MapContext::None, focus));
    };
    switch (type) {
    case QuestType::NearBuyProperty:
    case QuestType::CollectCase:
        return openMap(Game::FocusTarget::Player);
    case QuestType::AgentBuyProperty:
        return openMap(Game::FocusTarget::Agent);
    case QuestType::CollectIncome:
        navigator->OpenScreen(Game::ScreenIdentifier::DashboardScreen);
        return;
    case QuestType::RefillCash:
        navigator->EnqueueFlyout(Game::FlyoutIdentifier::TransactionFlyout,
                                 std::make_shared<Game::TransactionFlyoutPayload>(Game::TransactionType::CASHREFILL));
        return;
    case QuestType::UseBoost:
        navigator->EnqueueFlyout(Game::FlyoutIdentifier::BoostFlyout);
        return;
    case QuestType::WatchAdsToEarnCoins:
        navigator->EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout, {}, true);
        return;
    }
    Engine::Log::error("No action for quest type: {0}", int(type));
}

}  // namespace

void QuestItem::Initialize(const Payload& given)
{
    payload = given;
    button->onClick.add({this, &QuestItem::onQuestOpened});
    // The value counts completions, so 1 and 5 both tick the box and 0 leaves it clear.
    isDoneToggle->setChecked(payload.Value > 0);
    nameText->SetKey(payload.Config.NameKey);
    image->LoadSprite(payload.Config.Icon);
}

void QuestItem::onQuestOpened()
{
    if (payload.Value != QUEST_NOT_FINISHED)
        return;
    const auto task = std::make_shared<Game::QuestItemPayload>();
    task->Config = payload.Config;
    // Captures the type by value and not the row, so the callback still works if the row is
    // refilled or destroyed while the popup is open.
    task->GoToCallback = [type = payload.Config.Type] { goToQuest(type); };
    task->AnalyticsTaskName = payload.AnalyticsTaskName;
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::QuestItemPopup, task);
}

}  // namespace Dashboard
