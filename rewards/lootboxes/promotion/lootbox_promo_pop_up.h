/*
 * A popup that gathers the data for its tabs in the background: each loading method is a coroutine
 * that takes its arguments by value, because it may go on after the caller's have gone, and passes
 * its results on through one shared member instead of returning them.
 */
#pragma once

#include "engine/object/layout_part.h"
#include "game/rewards/lootbox_payloads.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace Rewards {

// Loads the venues of the promoted cases and shows a page for each.
class LootboxPromoPopUp : public UI::Popup, public UI::PopupWithPayload<Game::LootboxPromoPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Button, loadingCloseButton)
    LAYOUT_PART(Rewards::PromoLootboxesTabsGroup, lootboxesTabsGroup)
public:
    using Payload = Game::LootboxPromoPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onPopupClosed() override;

private:
    Engine::Task<> loadData(std::shared_ptr<Payload> shown, Engine::CancellationToken token);
    Engine::Task<> loadVenuesData(QStringList venueIds, Engine::CancellationToken token);
    Engine::Task<> loadEstimation(QString venueId, Engine::CancellationToken token);
    Engine::Task<> loadPremiumVenueData(QStringList venueIds, Engine::CancellationToken token);

    // Filled step by step by the coroutines, so it may be incomplete when the tabs first get it.
    LootboxVenuesLoader loaded;
};

}  // namespace Rewards
