#pragma once
#include "bank/flyout/shop_items_group.h"
#include "engine/ui/text/label.h"
#include "game/bank/iap_starter_pack_service.h"
#include "ui/countdown/countdown.h"

namespace Bank {

// The starter packs, until the player's time for them is up or one was bought. Its layout is StarterPacks.
class StarterPackGroup : public Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(starterPackPrefab)
    LAYOUT_PART(Engine::Label, timerText)

public:
    using ShopItemsGroup::ShopItemsGroup;
    Engine::Task<> Initialize(Game::SellableStarterPacks starterPacks);

private:
    void spawnPack(const Game::SellableStarterPack& pack, const QList<Game::StarterPackConfig>& configs,
                   const Engine::DateTime& expiresAt);

    UI::Countdown timer;
};

}  // namespace Bank
