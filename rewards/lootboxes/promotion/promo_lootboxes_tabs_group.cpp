/*
 * Turns a list of cases into page payloads and hands them to the base tab group. Both SetData
 * overloads end in show, which builds the pages anew; the base gets them through
 * tabContentPayloads, so they are filled in before Init. AddEstimations later writes into the same
 * shared payloads.
 */
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"

namespace Rewards {

void PromoLootboxesTabsGroup::SetData(const Bundles& lootboxes, const QString& focusOnLootboxById,
                                      const QHash<QString, Game::Profit::BuyEstimation>& venueEstimations,
                                      const Platform::SourceScreen& sourceScreen)
{
    if (!lootboxes.isEmpty())
        show(lootboxes, focusOnLootboxById, {.Estimations = venueEstimations}, {}, sourceScreen);
}

void PromoLootboxesTabsGroup::SetData(Bundles lootboxes, const QString& focusOnLootboxById, const LootboxVenues& venues,
                                      const std::function<void()>& popupCloseCallback,
                                      const Platform::SourceScreen& sourceScreen)
{
    // The list is taken by value, so filtering leaves the caller's own alone. Of three cases with
    // two venues loaded, two stay.
    lootboxes.removeIf(
        [&](const Game::Lootboxes::LootboxBundle& lootbox) { return !venues.Venues.contains(lootbox.VenueId); });
    if (!lootboxes.isEmpty())
        show(lootboxes, focusOnLootboxById, venues, popupCloseCallback, sourceScreen);
    else if (popupCloseCallback)
        popupCloseCallback();
}

void PromoLootboxesTabsGroup::AddEstimations(const LootboxVenues& venues)
{
    for (const auto& tab : pages) {
        // The cast holds because show is the only place that fills pages, and it puts in nothing
        // but this type.
        auto& page = static_cast<PromoLootboxTabPayload&>(*tab);
        page.EstimatedDailyProfit = venues.Estimation(page.LootboxBundle.VenueId);
        // Raised after the estimate is stored, since the listening page takes no argument and
        // reads the payload again.
        page.OnEstimated();
    }
}

void PromoLootboxesTabsGroup::show(const Bundles& lootboxes, const QString& focusId, const LootboxVenues& venues,
                                   const std::function<void()>& close, const Platform::SourceScreen& sourceScreen)
{
    setActive(false);
    removeTabs();
    // The old payloads must go before the loop, so that positions in pages match those in
    // lootboxes; the index given to Init relies on that.
    pages.clear();
    for (const Game::Lootboxes::LootboxBundle& lootbox : lootboxes) {
        const auto page = std::make_shared<PromoLootboxTabPayload>();
        page->LootboxBundle = lootbox;
        page->OnClosePressedAction = close;
        page->EstimatedDailyProfit = venues.Estimation(lootbox.VenueId);
        page->NftVenueData = venues.NftVenue(lootbox.VenueId);
        page->VenueData = venues.Venue(lootbox.VenueId);
        page->SourceScreen = sourceScreen;
        pages.push_back(page);
    }
    // A match in third place gives index 2. An id that is not in the list, such as that of a case
    // SetData has filtered out, opens the first page.
    const auto focused = std::ranges::find(lootboxes, focusId, &Game::Lootboxes::LootboxBundle::Id);
    Init(std::make_shared<UI::RuntimeTabsGroupPayload>(
        std::vector(pages.size(), UI::TabConfig{.TabButton = tabButtonPrefab}),
        focused == lootboxes.end() ? 0 : int(focused - lootboxes.begin())));
}

}  // namespace Rewards
