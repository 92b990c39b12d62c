#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/button.h"
#include "game/portfolio/upgrade_payload.h"
#include "rewards/inventory/inventory_controller.h"
#include "ui/buttons/discount_item.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Screens::Portfolio {

// Sells an upgrade for coins, or gives it for a card of the inventory.
class UpgradePopup : public UI::Widget::Popup, public ::Inventory::IFreeClaimable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, upgradeNameText)
    LAYOUT_PART(UI::ExtendedText, priceText)
    LAYOUT_PART(UI::ExtendedText, incomeUpgrade)
    LAYOUT_PART(Engine::Graphic, backgroundImage)
    LAYOUT_PART(Engine::Button, buyUpgradeButton)
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, textureBundleLoader)
    LAYOUT_PART(UI::Items::Discount::DiscountIndicator, discountObj)
    LAYOUT_PART(Engine::Behaviour, cardPlace)  // where a card of the inventory is offered

public:
    using Payload = UpgradePayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

    Config::CardType FreeClaimType() const override { return Config::CardType::FREE_UPGRADE; }
    ::Inventory::IInventoryController& InventoryController() override { return m_inventory; }

protected:
    void OnPopupClosed() override { m_inventory.Close(); }

private:
    void bindPrice();
    Engine::Task<> buy();
    Engine::Task<> offerCard();
    Engine::Task<bool> claim(QString cardID);
    void closeAsBought();
    Engine::Task<> closeIfOver();

    std::shared_ptr<Payload> m_payload;
    ::Inventory::InventoryController m_inventory;
};

}  // namespace UI::Screens::Portfolio
