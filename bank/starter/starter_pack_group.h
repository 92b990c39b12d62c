#pragma once
#include "bank/flyout/shop_items_group.h"
#include "engine/ui/text/label.h"
#include "game/bank/iap_starter_pack_service.h"
#include "ui/countdown/countdown.h"

namespace UI::Screens::Bank {

// The starter packs, until the player's time for them is up or one was bought. Its layout is StarterPacks.
class StarterPackGroup : public UI::Screens::Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(starterPackPrefab)
    LAYOUT_PART(Engine::Label, timerText)

public:
    using ShopItemsGroup::ShopItemsGroup;
    Engine::Task<> Initialize(Services::InAppPurchase::StarterPack::Offers starterPacks);

private:
    void spawnPack(const Services::InAppPurchase::StarterPack::StarterPackOffer& pack,
                   const QList<Models::StarterPacks::StarterPackConfig>& configs, const Engine::DateTime& expiresAt);

    Countdown timer;
};

}  // namespace UI::Screens::Bank
