/*
 * Declares a popup that shows one upgrade and two ways to get it. The payload is set when the
 * popup opens and read by the later steps. The inventory is a member that the popup lends out as
 * an IFreeClaimable and closes together with itself.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/button.h"
#include "game/portfolio/upgrade_payload.h"
#include "rewards/inventory/inventory_controller.h"
#include "ui/buttons/discount_item.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

// Sells an upgrade for coins, or gives it for a card of the inventory.
class UpgradePopup : public UI::Popup, public Game::IFreeClaimable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, upgradeNameText)
    LAYOUT_PART(UI::ExtendedText, priceText)
    LAYOUT_PART(UI::ExtendedText, incomeUpgrade)
    LAYOUT_PART(Engine::Graphic, backgroundImage)
    LAYOUT_PART(Engine::Button, buyUpgradeButton)
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, textureBundleLoader)
    LAYOUT_PART(UI::DiscountIndicator, discountObj)
    LAYOUT_PART(Engine::Behaviour, cardPlace)  // where a card of the inventory is offered

public:
    using Payload = Game::UpgradePayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

    // Decides which kind of card can be used here; offerCard passes it on to the inventory.
    Server::CardType FreeClaimType() const override { return Server::CardType::FREE_UPGRADE; }
    Game::IInventoryController& InventoryController() override { return m_inventory; }

protected:
    // Covers each way of closing, so that the inventory does not go on offering a card for a popup
    // that has gone.
    void onPopupClosed() override { m_inventory.Close(); }

private:
    void bindPrice();
    Engine::Task<> buy();
    Engine::Task<> offerCard();
    Engine::Task<bool> claim(QString cardID);
    void closeAsBought();
    Engine::Task<> closeIfOver();

    // Empty until OnInstantiated has run, and still empty after it if the payload was of another
    // type.
    std::shared_ptr<Payload> m_payload;
    Rewards::InventoryController m_inventory;
};

}  // namespace Portfolio
