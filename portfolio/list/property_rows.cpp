#include "portfolio/list/property_rows.h"

namespace UI::Screens::Portfolio {

void showProperties(ObjectPool::Dynamic::CustomObjectPoolD& list, const Engine::Template& row, double top,
                    const std::vector<Model::PropertyPtr>& properties,
                    const std::function<void(Engine::Behaviour* row, const PoolData& data)>& fill)
{
    constexpr double POOL_LIST_ELEMENT_SPACING = 10;
    constexpr int POOL_SIZE = 10;

    const double height = Engine::Scene::instance().sample(row)->sizeDelta().height();
    std::vector<std::shared_ptr<PoolData>> items;
    for (const Model::PropertyPtr& property : properties) {
        const auto item = std::make_shared<PoolData>();
        item->Property = property;
        item->ItemIndex = int(items.size());
        item->PoolElementId = QString::number(item->ItemIndex);
        item->PrefabHeight = height;
        item->PrefabVerticalPosition = -top - item->ItemIndex * (height + POOL_LIST_ELEMENT_SPACING);
        items.push_back(item);
    }
    list.Clear();
    list.SetPoolElement(row, POOL_SIZE);
    list.Setup(items, fill);
}

}  // namespace UI::Screens::Portfolio
