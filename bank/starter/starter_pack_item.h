#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "game/bank/starter_pack_popup_payload.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/locale/translatable_text.h"

namespace Bank {

// A starter pack in the artwork of its tier: a card of the bank, or the whole face of the popup.
class StarterPackItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Button, starterPackButton)  // the whole card
    LAYOUT_PART(UI::ProductPurchaseButton, starterPackButtonDownbar)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::ExtendedText, coinsRewardsText)
    LAYOUT_PART(UI::ExtendedText, cashRewardsText)
    LAYOUT_PART(UI::TranslatableText, skillsRewardsText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, backgroundImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, headerImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, badgeImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, crossedPrice)
    LAYOUT_PART(UI::TextStyleLayout, badgeTextStyleLayout)
    OPTIONAL_PART(Core::RuntimeTextureBundleLoader, closeButtonImage)  // in the popup

public:
    static constexpr QLatin1String SKILLS_REWARD_KEY{"special_offers_all_skills_level"};
    static constexpr QLatin1String GOLD_COLOR_TAG{"#FFD600"};

    using Behaviour::Behaviour;
    // The line of a reward that the pack does not hold stays hidden.
    void Initialize(const Game::StarterPackPopupPayload& pack);

private:
    void showArtwork(const QString& packName);
    void showReward(const Game::StarterPackReward& reward);
};

}  // namespace Bank
