#pragma once
#include "bank/flyout/shop_items_group.h"
#include "bank/offers/personalized_offer.h"
#include "game/bank/bundle_item.h"
#include "ui/loading/view_mirror.h"

namespace Bank {

// The player's personalised offers in the backend's order, each until its end. Its layout is PersonalOffers.
class PersonalizedOffersGroup : public Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT

public:
    using ShopItemsGroup::ShopItemsGroup;
    void Initialize();

protected:
    float loading_HEIGHT() const override { return 475; }

private:
    void show(const Nominations& nominations);
    void spawnOffer(const Offer& offer);
    void onItemExpired(Engine::Behaviour* item);
    Engine::Task<> retry();
    // The backend says whether an offer can be bought again.
    void onPurchased(const Game::BoughtBundle&) { Initialize(); }

    std::optional<UI::ViewMirror<Nominations>> m_nominations;  // of this showing
    QList<Offer> m_shown;
};

}  // namespace Bank
