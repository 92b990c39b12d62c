#include "portfolio/list/property_rows.h"

#include "ui/lists/pool/row_stack.h"

namespace UI::Screens::Portfolio {

bool showProperties(ObjectPool::Dynamic::CustomObjectPoolD& list, const Engine::Template& row, double top,
                    const std::vector<Model::PropertyPtr>& properties,
                    const std::function<void(Engine::Behaviour* row, const PoolData& data)>& fill)
{
    constexpr double POOL_LIST_ELEMENT_SPACING = 10;
    constexpr int POOL_SIZE = 10;

    const double height = ObjectPool::Dynamic::rowHeightOf(row);
    ObjectPool::Dynamic::RowStack<PoolData> rows(top);
    for (const Model::PropertyPtr& property : properties) {
        const int index = rows.count();
        PoolData& item = rows.add(height, POOL_LIST_ELEMENT_SPACING);
        item.PoolElementId = property->VenueID;
        item.Property = property;
        item.ItemIndex = index;
    }
    if (list.Refill({rows.items().begin(), rows.items().end()}))
        return false;
    list.Clear();
    list.SetPoolElement(row, POOL_SIZE);
    list.Setup(rows.items(), fill);
    return true;
}

}  // namespace UI::Screens::Portfolio
