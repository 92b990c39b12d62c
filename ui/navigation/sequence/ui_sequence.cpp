#include "ui/navigation/sequence/ui_sequence.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/async/patience.h"
#include "engine/json/json.h"
#include "engine/text/logging.h"
#include "engine/ui/input/input.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/popup/popup.h"

using Engine::Log;

namespace UI {
namespace {

constexpr std::pair<Game::PopupIdentifier, const char*> POPUPS_DICTIONARY[] = {
    {Game::PopupIdentifier::PromoOfferPopUp, "PROMO_TOOL"},
    {Game::PopupIdentifier::CashRecoveryPopup, "CASH_RECOVERY"},
    {Game::PopupIdentifier::CollectRentPopup, "WELCOME_BACK"},
    {Game::PopupIdentifier::RewardPopup, "REFERRAL"},
    {Game::PopupIdentifier::RateUsPopup, "RATE_US"},
    {Game::PopupIdentifier::RegisterReminderPopup, "REGISTER_REMINDER"},
    {Game::PopupIdentifier::InfoSplashPopUp, "INFO_POPUP"},
    {Game::PopupIdentifier::LevelUpPopup, "LEVEL_UP"},
    {Game::PopupIdentifier::StarerPackPopup, "STARTER_PACK"},
    {Game::PopupIdentifier::LootboxPromoPopup, "LOOTBOX_POPUP"},
};

// A finger may be on its way to what lay there before the popup.
constexpr double SECONDS_TO_NOTICE = 0.5;

}  // namespace

QString UIDictionary::GetUIElement(int identifier)
{
    for (const auto& [popup, key] : POPUPS_DICTIONARY) {
        if (popup == identifier)
            return QLatin1String(key);
    }
    Log::error("No identifier for this type: {0}!", identifier);
    return {};
}

void UISequence::Initialize()
{
    const QString text = Platform::RemoteConfigHandler::Text(Core::RemoteConfigKey::QUEUE_PRIORITY_LIST());
    if (text.isEmpty())
        return;
    const auto table = Engine::readJson<Priorites>(text.toUtf8());
    if (table.error)
        Log::error(table.error->toString());
    else if (table.value)
        priorities = table.value->UIPriorities;
}

void UISequence::SetActions(const std::vector<SequenceAction>& actions)
{
    unranked.insert(unranked.end(), actions.begin(), actions.end());
}

void UISequence::rank()
{
    if (unranked.empty())
        return;
    if (!priorities)
        Initialize();
    if (!priorities) {
        Log::error("Cannot setup popup sequence: prorities are null");
        return;
    }
    for (const SequenceAction& action : std::exchange(unranked, {})) {
        const QString key = UIDictionary::GetUIElement(action.Identifier);
        if (const qint32* const priority = priorities->find(key))
            ActionQueue.emplace(*priority, std::make_shared<const SequenceAction>(action));
        else
            Log::error(QStringLiteral("No screen: ") + key + QStringLiteral(" in priorites config"));
    }
}

Engine::Task<> UISequence::Process(Engine::CancellationToken token)
{
    rank();
    const auto due = ActionQueue;
    for (const auto& entry : due) {
        if (token.isCancelled())
            co_return;
        // Another run may have taken it, and still wait for its answer.
        if (std::erase_if(ActionQueue, [&](const auto& queued) { return queued.second == entry.second; }) == 0)
            continue;
        const Outcome outcome = co_await Engine::orNothing(perform(entry));
        if (outcome && *outcome)
            co_await Engine::until([popup = *outcome] { return popup->IsClosed(); });
    }
}

Engine::Task<Outcome> UISequence::perform(Actions::value_type entry)
{
    const Outcome outcome = co_await entry.second->Task();
    if (!outcome || entry.second->Type == ProcessingType::Always)
        ActionQueue.insert(entry);
    if (outcome && *outcome)
        Engine::Input::instance().uncover(SECONDS_TO_NOTICE);
    co_return outcome;
}

}  // namespace UI
