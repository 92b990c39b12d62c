/*
 * Opens popups one after another, in the order of priorities read from the remote configuration.
 * New actions wait in a plain list until a run starts; rank() then looks up a number for each by
 * its popup's key and files it in ActionQueue. Process() walks a snapshot of that queue, takes
 * each entry out before it runs, and waits for the popup to close. perform() puts an entry back
 * when a later run is to try it again.
 */
#include "ui/navigation/sequence/ui_sequence.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/json/json.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "engine/ui/input/control.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/screens_controller.h"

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
    // An empty or unreadable text leaves the priorities unset, so the next run with new actions
    // reads the remote value again.
    const QString text = Platform::RemoteConfigHandler::Text(Core::RemoteConfigKey::QUEUE_PRIORITY_LIST());
    if (text.isEmpty())
        return;
    const auto table = Engine::readJson<Priorities>(text.toUtf8());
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
    // The list is emptied before the loop, so an action without a priority is logged once and
    // dropped. The early return above keeps all of them for the next run instead.
    for (const SequenceAction& action : std::exchange(unranked, {})) {
        const QString key = UIDictionary::GetUIElement(action.Identifier);
        // The multimap sorts upwards: an action with priority 1 runs before one with 5, and equal
        // numbers run in the order they were added.
        if (const qint32* const priority = priorities->find(key))
            ActionQueue.emplace(*priority, std::make_shared<const SequenceAction>(action));
        else
            Log::error(QStringLiteral("No screen: ") + key + QStringLiteral(" in priorites config"));
    }
}

// A finger may be on its way to what lay there before a popup that comes unasked: its prices take a press later.
Engine::Task<> UISequence::noticePopup()
{
    co_await Engine::delay(SECONDS_TO_NOTICE);
    // Asked only after the wait, since the popup may have closed meanwhile; then there is nothing
    // to renew.
    if (const PopupReference popup = ScreensController::Instance()->CurrentPopupReference()) {
        for (Engine::Control* const control : popup->getAllBelow<Engine::Control>())
            control->renewTerms();
    }
}

Engine::Task<> UISequence::Process(Engine::CancellationToken token)
{
    rank();
    // A copy, because entries are erased and inserted while this run is suspended. It also keeps
    // an action of type Always, which perform() files again, from coming up twice in one run.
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
    // An action of type Once that finds nothing due returns a null pointer and is gone; with
    // nullopt it goes back under the same priority.
    if (!outcome || entry.second->Type == ProcessingType::Always)
        ActionQueue.insert(entry);
    // Not awaited, so the half second does not hold back the outcome.
    if (outcome && *outcome)
        noticePopup();
    co_return outcome;
}

}  // namespace UI
