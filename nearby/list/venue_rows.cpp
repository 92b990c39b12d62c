#include "nearby/list/venue_rows.h"

#include "game/map/nft_config.h"
#include "nearby/list/venue_item_to_buy.h"
#include "ui/lists/pool/row_stack.h"

namespace UI::Flyout::VenueRows {
namespace {

using Row = Rows::value_type;

struct VenuePoolData : ObjectPool::Dynamic::IPoolDataD {
    VenueItemToBuy::Payload Item;
};

void OnPoolItemSpawn(Engine::Behaviour* row, const VenuePoolData& data)
{
    if (auto* const item = row->get<VenueItemToBuy>())
        item->Initialize(data.Item);
    else
        qWarning("No dynamic button component of prefab!");
}

}  // namespace

Rows GetFilteredProperties(const Rows& rows, const Popups::SortingAndFiltering::FilteringData& filter,
                           std::optional<qint32> playerLevel)
{
    return filter.Filter(
        rows,
        {.Collection = [](const Row& row,
                          const QString& id) { return Models::Venues::isOfCollection(row->venue(), id); },
         .Tier = [](const Row& row, int tier) { return Models::Venues::passesTier(row->venue(), tier); },
         .IsLocked = [=](const Row& row) { return row->venue().isLockedFor(playerLevel); },
         .IsSold = [](const Row& row) { return row->Share.MaxShares.value() == row->Share.BoughtShares.value(); }});
}

Rows SortProperties(const Rows& rows, const Popups::SortingAndFiltering::SortingOptionsData& sorting)
{
    // Locked venues are worth what it takes to unlock them.
    const auto value = [](const Row& row) {
        return row->UnlockedByLevel.value().value_or(row->Category.ValuationLevel.value().value_or(0));
    };
    Rows sorted = sorting.Sort(
        rows, {.SharesAmount = [](const Row& row) { return row->Share.AvailableShares.value().value_or(0); },
               .Name = [](const Row& row) { return row->Name.value(); },
               .Value = value,
               .Default = [](const Row& row) { return row->Distance.value(); }});
    std::stable_partition(sorted.begin(), sorted.end(), [](const Row& row) { return !row->UnlockedByLevel.value(); });
    return sorted;
}

Rows lands(const Rows& rows)
{
    using NFT::NFTConfig;
    Rows kept;
    std::ranges::copy_if(rows, std::back_inserter(kept), [](const Row& row) {
        return row->Category.CollectionID.value() == NFTConfig::COLLECTION_LAND_PREMIUM
               || (row->IsSpecial.value() && NFTConfig::CATEGORIES_AREAs.contains(row->Category.NameID.value()));
    });
    return kept;
}

double pitch(const Engine::Template& rowTemplate)
{
    return ObjectPool::Dynamic::rowHeightOf(rowTemplate) + POOL_LIST_ELEMENT_SPACING;
}

void show(ObjectPool::Dynamic::CustomObjectPoolD& list, const Engine::Template& rowTemplate, const Rows& rows,
          New::Property::PurchaseContext context)
{
    const double height = ObjectPool::Dynamic::rowHeightOf(rowTemplate);
    ObjectPool::Dynamic::RowStack<VenuePoolData> stack;
    for (const Row& row : rows) {
        const int index = stack.count();
        stack.add(height, POOL_LIST_ELEMENT_SPACING).Item = {row, index, context};
    }
    list.Clear();
    list.Setup(stack.items(), &OnPoolItemSpawn);
}

}  // namespace UI::Flyout::VenueRows
