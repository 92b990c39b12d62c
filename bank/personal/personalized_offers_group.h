#pragma once
#include "bank/flyout/shop_items_group.h"
#include "bank/offers/personalized_offer.h"
#include "game/bank/bundle_item.h"
#include "ui/loading/view_mirror.h"

namespace UI::Screens::Bank {

// The player's personalised offers in the backend's order, each until its end. Its layout is PersonalOffers.
class PersonalizedOffersGroup : public UI::Screens::Bank::ShopItemsGroup {
    Q_OBJECT
    QML_ELEMENT

public:
    using ShopItemsGroup::ShopItemsGroup;
    void Initialize();

protected:
    float LOADING_HEIGHT() const override { return 475; }

private:
    void show(const Models::PersonalizedOffers::Nominations& nominations);
    void SpawnOffer(const Models::PersonalizedOffers::Offer& offer);
    void OnItemExpired(Engine::Behaviour* item);
    Engine::Task<> retry();
    // The backend says whether an offer can be bought again.
    void onPurchased(const Models::Bank::BoughtBundle&) { Initialize(); }

    std::optional<UI::ViewMirror<Models::PersonalizedOffers::Nominations>> m_nominations;  // of this showing
    QList<Models::PersonalizedOffers::Offer> m_shown;
};

}  // namespace UI::Screens::Bank
