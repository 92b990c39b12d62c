/*
 * Fills a section of the bank with one card per promoted case that is still running and has a
 * price. Initialize loads the promotions and then subscribes, so that further lists go through
 * show as well. show waits for the store's prices, spawns the cards, and hides the section when
 * none could be made. The member shown holds the list being worked on: it keeps an equal list from
 * being drawn twice and tells a waiting show that another list has taken over.
 */
#include "bank/lootboxes/lootboxes_group.h"

#include "bank/lootboxes/lootbox_item.h"
#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/bank/iap_lootboxes_service.h"
#include "game/rewards/lootboxes_service.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "ui/countdown/countdown.h"

namespace Bank {

using Game::Lootboxes::LootboxBundle;
using Game::Lootboxes::PromotedLootboxData;

namespace {

// The cases that the bank's groups list. When they hold cases but list none, the first one of the popup's.
QList<LootboxBundle> lootboxesForBank(const QList<PromotedLootboxData>& groups)
{
    using Slot = PromotedLootboxData::SlotTypes;
    const QList<LootboxBundle> listed = Game::Lootboxes::listedLootboxes(groups, Slot::Bank);
    const auto holdsCases = [](const auto& group) { return group.IsShownIn(Slot::Bank) && !group.Bundles.isEmpty(); };
    // The popup is a fallback only for bank groups that have bundles of which none is listed.
    // Without such a group the empty list is returned, and show hides the section.
    if (!listed.isEmpty() || std::ranges::none_of(groups, holdsCases))
        return listed;
    const auto popup = std::ranges::find_if(groups, [](const auto& group) { return group.IsShownIn(Slot::PopUp); });
    // mid gives an empty list for a popup group without bundles, so no check is needed.
    return popup == groups.end() ? QList<LootboxBundle>() : popup->Bundles.mid(0, 1);
}

}  // namespace

Engine::Task<> LootboxesGroup::Initialize()
{
    // The old subscription goes first, so that it cannot call show while the new load runs.
    // Without the reset of shown, an unchanged list would be skipped in show and the loading state
    // would stay.
    promotions.clear();
    shown.reset();
    const Engine::CancellationToken token = beginLoad();
    const auto asked = service<Game::ILootboxesService>()->GetPromotedLootboxes(token);
    // The reply is awaited after this delay, so even a quick one is shown no sooner than after
    // SHORTEST_LOAD.
    co_await Engine::delay(SHORTEST_LOAD, token);
    const auto promoted = co_await asked;
    if (token.isCancelled())
        co_return;
    // A retry runs the whole load again, from the clearing of the subscription on.
    if (!promoted.HasNoErrors())
        co_return fail(promoted.Error, [this] { return Initialize(); });
    if (!promoted.Content)
        co_return hide();
    promotions = service<Game::ILootboxesService>()
                     ->PromotedLootboxes()
                     .subscribe([this](const auto& groups) { show(lootboxesForBank(groups)); })
                     .until(this);
}

Engine::Task<> LootboxesGroup::show(QList<LootboxBundle> onSale)
{
    // An empty optional equals no list, not even an empty one, so the first list after Initialize
    // gets past this and an empty one reaches hide().
    if (onSale == shown)
        co_return;
    shown = onSale;
    const Engine::CancellationToken token = beginLoad();
    const auto* const shop = Rewards::lootboxShop();
    // The store tells the prices of new ones a moment later.
    const auto isPriced = [=](const LootboxBundle& lootbox) {
        return shop->GetProductDataByID(lootbox.Sku).has_value();
    };
    const auto priced = [=] { return std::ranges::count_if(onSale, isPriced); };
    // Ends when all cases are priced or when PATIENCE is over; the loop below then takes those
    // that have a price. An empty list is complete at once, as 0 == 0.
    co_await Engine::endsWithin(Engine::until([=] { return priced() == onSale.size(); }, token), Engine::PATIENCE,
                                token);
    if (token.isCancelled())
        co_return;

    ToggleLoading(false);
    for (const LootboxBundle& lootbox : onSale) {
        // A case without PromotedInfo has no end and is not skipped.
        if (lootbox.PromotedInfo && UI::Countdown::IsOver(lootbox.PromotedInfo->End.toUtc()))
            continue;
        const std::optional<Platform::Product> product = shop->GetProductDataByID(lootbox.Sku);
        if (!product) {
            Engine::Log::error(QStringLiteral("No product for sku: ") + lootbox.Sku);
            continue;
        }
        auto* const item = spawn<LootboxItem>(lootboxPrefab);
        item->setObjectName(lootbox.Id);
        item->OnExpired.add([this, item] { onItemExpired(item); });
        item->Initialize({lootbox, *product, token});
    }
    if (!isEmpty()) {
        lootboxesDisposable =
            shop->OnPendingPurchase().subscribe([this](bool pending) { onPendingPurchase(pending); }).untilHidden(this);
        co_return;  // no card moves from where it is read
    }
    hide();
    // If 0 of 3 cases are priced, known is 0 and the wait below ends once a price arrives. If all
    // 3 are priced, their promotions are over and there is nothing to wait for.
    const auto known = priced();
    if (known == onSale.size())
        co_return;
    // On a slow line a price comes later still.
    co_await Engine::until([=, this] { return shown != onSale || priced() != known; });
    // Another list came in, or Initialize has reset shown; that run now fills the section.
    if (shown != onSale)
        co_return;
    // Otherwise the call below would stop at its comparison with shown.
    shown.reset();
    show(onSale);
}

// The next promotion may have begun.
void LootboxesGroup::onItemExpired(Engine::Behaviour* item)
{
    item->destroy();
    // While other cards remain, nothing is loaded; the promotions are asked for again once the
    // last card is gone.
    if (isEmpty())
        Initialize();
}

}  // namespace Bank
