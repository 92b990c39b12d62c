/*
 * Filters the properties and puts them in the order of the list by splitting them step by step
 * into groups, each split keeping the order it finds.
 */
#include "portfolio/list/portfolio_order.h"

namespace Portfolio {

std::vector<Game::PropertyPtr> listedProperties(const std::vector<Game::PropertyPtr>& properties,
                                                const UI::FilteringData& filter, const UI::SortingOptionsData& sorting)
{
    using Item = Game::PropertyPtr;
    // A special venue passes any tier filter; the others must match the tier exactly.
    std::vector<Item> listed = filter.Filter(
        properties,
        {.Collection = [](const Item& item, const QString& id) { return item->CollectionID == id; },
         .Tier = [](const Item& item, int tier) { return item->IsSpecial || item->CategoryValuationLevel == tier; }});

    // From here on `idle` marks where the unsorted rest begins: first behind the paperwork, then
    // behind the constructions too.
    auto idle =
        std::stable_partition(listed.begin(), listed.end(), [](const Item& item) { return item->IsInPaperwork(); });
    idle = std::stable_partition(idle, listed.end(), [](const Item& item) { return item->Construction() != nullptr; });
    const std::vector<Item> sorted =
        sorting.Sort(std::vector<Item>(idle, listed.end()),
                     {.SharesAmount = [](const Item& item) { return item->Shares; },
                      .Name = [](const Item& item) { return item->Name; },
                      .Value = [](const Item& item) { return item->OwnedSharesValue; },
                      .PurchaseDate = [](const Item& item) { return item->PurchaseDate; },
                      .Profit = [](const Item& item) { return item->DailyProfit().value_or(NAN); }});
    std::copy(sorted.begin(), sorted.end(), idle);
    // Runs after the sort and is stable, so the sort rule survives in both halves. Sorted by name,
    // A, P, C, S, B with P in paperwork, C under construction and S special end as P, C, S, A, B.
    std::stable_partition(idle, listed.end(), [](const Item& item) { return item->IsSpecial; });
    return listed;
}

}  // namespace Portfolio
