/*
 * Picks, orders and lays out the venue rows of a list. The filters and the sort each return a new
 * list and leave their input as it was, so they can be chained before show hands the result to the
 * pool. They judge figures as they stand at the call: a model that changes later doesn't move its
 * row until they are run again.
 */
#include "nearby/list/venue_rows.h"

#include "engine/text/logging.h"
#include "game/map/nft_config.h"
#include "nearby/list/venue_item_to_buy.h"
#include "ui/lists/pool/row_stack.h"

namespace Nearby::VenueRows {
namespace {

using Row = Rows::value_type;

struct VenuePoolData : UI::IPoolDataD {
    VenueItemToBuy::Payload Item;
};

void OnPoolItemSpawn(Engine::Behaviour* row, const VenuePoolData& data)
{
    if (auto* const item = row->get<VenueItemToBuy>())
        item->Initialize(data.Item);
    else
        Engine::Log::warning("No dynamic button component of prefab!");
}

}  // namespace

Rows getFilteredProperties(const Rows& rows, const UI::FilteringData& filter, std::optional<qint32> playerLevel)
{
    // Sold is judged by the model's share figure, the other three by what Venue() returns.
    return filter.Filter(
        rows,
        {.Collection = [](const Row& row, const QString& id) { return Game::Venues::isOfCollection(row->Venue(), id); },
         .Tier = [](const Row& row, int tier) { return Game::Venues::passesTier(row->Venue(), tier); },
         .IsLocked = [=](const Row& row) { return row->Venue().IsLockedFor(playerLevel); },
         .IsSold = [](const Row& row) { return row->Share.AvailableShares.value() == 0; }});
}

Rows sortProperties(const Rows& rows, const UI::SortingOptionsData& sorting)
{
    // Locked venues are worth what it takes to unlock them.
    const auto value = [](const Row& row) {
        // A venue with 3 stars that unlocks at level 12 sorts as 12; one with neither a lock nor
        // stars sorts as 0.
        return row->UnlockedByLevel.value().value_or(row->Category.ValuationLevel.value().value_or(0));
    };
    Rows sorted = sorting.Sort(
        rows, {.SharesAmount = [](const Row& row) { return row->Share.AvailableShares.value().value_or(0); },
               .Name = [](const Row& row) { return row->Name.value(); },
               .Value = value,
               .Default = [](const Row& row) { return row->Distance.value(); }});
    // Being stable, this keeps the chosen order within both groups: open A, locked B, open C
    // becomes A, C, B.
    std::stable_partition(sorted.begin(), sorted.end(), [](const Row& row) { return !row->UnlockedByLevel.value(); });
    return sorted;
}

Rows lands(const Rows& rows)
{
    using Game::NFTConfig;
    Rows kept;
    std::ranges::copy_if(rows, std::back_inserter(kept), [](const Row& row) {
        // The premium land collection is enough by itself; an area category counts only for a
        // special venue.
        return row->Category.CollectionID.value() == NFTConfig::COLLECTION_LAND_PREMIUM
               || (row->IsSpecial.value() && NFTConfig::CATEGORIES_AREAs.contains(row->Category.NameID.value()));
    });
    return kept;
}

// Has to agree with the height and spacing that show gives each row: a template 95 high makes a
// pitch of 100.
double pitch(const Engine::Template& rowTemplate) { return UI::rowHeightOf(rowTemplate) + POOL_LIST_ELEMENT_SPACING; }

void show(UI::CustomObjectPoolD& list, const Engine::Template& rowTemplate, const Rows& rows,
          Game::PurchaseContext context)
{
    const double height = UI::rowHeightOf(rowTemplate);
    UI::RowStack<VenuePoolData> stack;
    for (const Row& row : rows) {
        // Read before Add, so the first row gets index 0; the row picks its background tile by it.
        const int index = stack.Count();
        stack.Add(height, POOL_LIST_ELEMENT_SPACING).Item = {row, index, context};
    }
    list.Clear();
    list.Setup(stack.Items(), &OnPoolItemSpawn);
}

}  // namespace Nearby::VenueRows
