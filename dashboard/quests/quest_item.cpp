#include "dashboard/quests/quest_item.h"

#include "game/bank/transaction_payload.h"
#include "game/dashboard/quest_popup_payloads.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Quests {
namespace {

void goToQuest(::Config::QuestType type)
{
    using ::Config::QuestType;
    ScreensController* const navigator = ScreensController::Instance();
    const auto openMap = [navigator](Map::FocusTarget focus) {
        navigator->OpenScreen(ScreenIdentifier::MapScreen,
                              std::make_shared<Map::MapScreenPayload>(Map::MapContext::None, focus));
    };
    switch (type) {
    case QuestType::NearBuyProperty:
    case QuestType::CollectCase:
        return openMap(Map::FocusTarget::Player);
    case QuestType::AgentBuyProperty:
        return openMap(Map::FocusTarget::Agent);
    case QuestType::CollectIncome:
        navigator->OpenScreen(ScreenIdentifier::DashboardScreen);
        return;
    case QuestType::RefillCash:
        navigator->EnqueueFlyout(
            FlyoutIdentifier::TransactionFlyout,
            std::make_shared<UI::Flyout::TransactionFlyoutPayload>(UI::Flyout::TransactionType::CASHREFILL));
        return;
    case QuestType::UseBoost:
        navigator->EnqueueFlyout(FlyoutIdentifier::BoostFlyout);
        return;
    case QuestType::WatchAdsToEarnCoins:
        navigator->EnqueueFlyout(FlyoutIdentifier::BankFlyout, {}, true);
        return;
    }
    qCritical("No action for quest type: %d", int(type));
}

}  // namespace

void QuestItem::Initialize(const Payload& given)
{
    payload = given;
    button->onClick.add({this, &QuestItem::OnQuestOpened});
    isDoneToggle->setChecked(payload.Value > 0);
    nameText->SetKey(payload.Config.NameKey);
    image->LoadSprite(payload.Config.Icon);
}

void QuestItem::OnQuestOpened()
{
    if (payload.Value != QUEST_NOT_FINISHED)
        return;
    const auto task = std::make_shared<UI::Popups::QuestItemPayload>();
    task->Config = payload.Config;
    task->GoToCallback = [type = payload.Config.Type] { goToQuest(type); };
    task->AnalyticsTaskName = payload.AnalyticsTaskName;
    ScreensController::Instance()->EnqueuePopup(PopupIdentifier::QuestItemPopup, task);
}

}  // namespace UI::Screens::Quests
