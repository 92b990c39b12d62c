/*
 * Declares a shelf that joins the packs sold by the shop with the backend's view of them. Offer
 * bundles the player's state and the configurations, because show needs both at once; the mirror
 * loads it through ask.
 */
#pragma once
#include "bank/flyout/shop_items_group.h"
#include "engine/ui/text/label.h"
#include "game/bank/iap_starter_pack_service.h"
#include "game/bank/starter_pack_service.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"

namespace Bank {

// The starter packs, until the player's time for them is up or one was bought. Its layout is StarterPacks.
class StarterPackGroup : public Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(starterPackPrefab)
    LAYOUT_PART(Engine::Label, timerText)

public:
    using ShopItemsGroup::ShopItemsGroup;
    // May be called again with new packs. Null and an empty list both hide the shelf.
    void Initialize(const Game::SellableStarterPacks& starterPacks);

private:
    struct Offer {
        Game::PlayerState State;
        QList<Game::StarterPackConfig> Configs;
    };
    static Engine::Task<Server::HttpResponseWithContent<Offer>> ask();
    void show(const QList<Game::SellableStarterPack>& starterPacks, const Offer& offer);
    void spawnPack(const Game::SellableStarterPack& pack, const QList<Game::StarterPackConfig>& configs,
                   const Engine::DateTime& expiresAt);

    // Empty until Initialize has been given packs.
    std::optional<UI::ViewMirror<Offer>> offer;
    UI::Countdown timer;
};

}  // namespace Bank
