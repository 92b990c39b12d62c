/*
 * Turns properties into stacked row data and hands them to a pooled list, rebuilding the list only
 * when refilling it is refused.
 */
#include "portfolio/list/property_rows.h"

#include "ui/lists/pool/row_stack.h"

namespace Portfolio {

bool showProperties(UI::CustomObjectPoolD& list, const Engine::Template& row, double top,
                    const std::vector<Game::PropertyPtr>& properties,
                    const std::function<void(Engine::Behaviour* row, const PoolData& data)>& fill)
{
    constexpr double POOL_LIST_ELEMENT_SPACING = 10;
    constexpr int POOL_SIZE = 10;

    const double height = UI::rowHeightOf(row);
    UI::RowStack<PoolData> rows(top);
    for (const Game::PropertyPtr& property : properties) {
        // Read before the row is added, so the first row gets 0.
        const int index = rows.Count();
        PoolData& item = rows.Add(height, POOL_LIST_ELEMENT_SPACING);
        item.PoolElementId = property->VenueID;
        item.Property = property;
        item.ItemIndex = index;
    }
    // Refill is tried first, as it keeps the list in place. Only if it refuses is the pool
    // cleared, given its row template again and set up with the new rows.
    if (list.Refill({rows.Items().begin(), rows.Items().end()}))
        return false;
    list.Clear();
    list.SetPoolElement(row, POOL_SIZE);
    list.Setup(rows.Items(), fill);
    return true;
}

}  // namespace Portfolio
