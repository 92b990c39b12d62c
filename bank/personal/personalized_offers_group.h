#pragma once
#include "bank/flyout/shop_items_group.h"
#include "bank/offers/personalized_offer.h"
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "game/bank/bundle_item.h"

namespace UI::Screens::Bank {

// The player's personalised offers in the backend's order, each until its end. Its layout is PersonalOffers.
class PersonalizedOffersGroup : public UI::Screens::Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT

public:
    using ShopItemsGroup::ShopItemsGroup;
    Engine::Task<> Initialize();

protected:
    float LOADING_HEIGHT() const override { return 475; }

private:
    void SpawnOffer(const Models::PersonalizedOffers::Offer& offer);
    void OnItemExpired(Engine::Behaviour* item);
    Engine::Task<> reloadIfChanged(Engine::CancellationToken token);
    // The backend says whether an offer can be bought again.
    void onPurchased(const Models::Bank::BoughtBundle&) { Initialize(); }

    QList<Models::PersonalizedOffers::Offer> m_shown;
    Engine::Slot m_changes;
};

}  // namespace UI::Screens::Bank
