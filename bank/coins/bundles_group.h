#pragma once
#include "bank/flyout/shop_items_group.h"
#include "engine/async/task.h"

namespace Bank {

// The basic coin bundles. Its layout is CoinBundles.
class BundlesGroup : public Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(bundlePrefab)

public:
    using ShopItemsGroup::ShopItemsGroup;
    Engine::Task<> Initialize();
};

}  // namespace Bank
