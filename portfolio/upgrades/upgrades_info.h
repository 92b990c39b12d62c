#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/button.h"
#include "game/portfolio/upgrades_section_payload.h"
#include "ui/buttons/discount_item.h"
#include "ui/locale/translatable_text.h"
#include "ui/styles/image_style_layout.h"

namespace Portfolio {

// One upgrade of a venue. A tap offers it, unless it is bought.
class UpgradeToBuy : public UI::DiscountItem {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::ExtendedText, incomeUpgrade)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, textureBundleLoader)
    LAYOUT_PART(UI::StyledPanel, backgroundImg)
    LAYOUT_PART(Engine::Behaviour, upgradeIcon)  // the mark of a bought one

public:
    static constexpr QLatin1String UPGRADE_BUNDLE_NAME{"assets_upgrade"};

    using DiscountItem::DiscountItem;
    void Initialize(const Core::UpgradeConfig& config, const Game::Portfolio::Upgrade& upgrade,
                    const std::shared_ptr<const Game::UpgradesSectionPayload>& venue);
};

// The upgrades on the card of an owned venue. Its layout is UpgradesSection.
class UpgradesInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, upgradesCount)
    LAYOUT_PART(Engine::Behaviour, contentParent)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_TEMPLATE(upgradeItem)

public:
    using Payload = Game::UpgradesSectionPayload;

    static constexpr QLatin1String PROPERTY_CARD_LIST_KEY{"propertycard_upgrades_list_label"};

    using Behaviour::Behaviour;
    void Initialize(const Payload& payload);
    // Meanwhile no upgrade can be tapped.
    void StartLoading() { loader->setActive(true); }
    void StopLoading() { loader->setActive(false); }
};

}  // namespace Portfolio
