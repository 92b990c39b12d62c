#pragma once
#include "bank/flyout/shop_items_group.h"
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "game/rewards/lootbox.h"

namespace Bank {

// The promoted lootboxes that are meant for the bank. Its layout is BankLootboxes.
class LootboxesGroup : public Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(lootboxPrefab)

public:
    static constexpr double SHORTEST_LOAD = 5;  // seconds

    using ShopItemsGroup::ShopItemsGroup;
    Engine::Task<> Initialize();

private:
    Engine::Task<> show(QList<Game::Lootboxes::LootboxBundle> onSale);
    void onItemExpired(Engine::Behaviour* item);

    Engine::Slot promotions;
    Engine::Slot lootboxesDisposable;
    std::optional<QList<Game::Lootboxes::LootboxBundle>> shown;
};

}  // namespace Bank
