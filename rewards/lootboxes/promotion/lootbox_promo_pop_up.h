#pragma once

#include "engine/object/layout_part.h"
#include "game/rewards/lootbox_payloads.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace UI::Popups::Lootbox::PromotedLootboxes {

// Loads the venues of the promoted cases and shows a page for each.
class LootboxPromoPopUp : public UI::Widget::Popup, public UI::Widget::PopupWithPayload<LootboxPromoPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Button, loadingCloseButton)
    LAYOUT_PART(UI::Popups::Lootbox::PromotedLootboxes::PromoLootboxesTabsGroup, lootboxesTabsGroup)
public:
    using Payload = LootboxPromoPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void OnPopupClosed() override;

private:
    Engine::Task<> LoadData(std::shared_ptr<Payload> shown, Engine::CancellationToken token);
    Engine::Task<> LoadVenuesData(QStringList venueIds, Engine::CancellationToken token);
    Engine::Task<> loadEstimation(QString venueId, Engine::CancellationToken token);
    Engine::Task<> LoadPremiumVenueData(QStringList venueIds, Engine::CancellationToken token);

    LootboxVenuesLoader loaded;
};

}  // namespace UI::Popups::Lootbox::PromotedLootboxes
