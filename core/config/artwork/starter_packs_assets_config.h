/*
 * Describes how starter packs look in three tiers. A pack's name leads to its tier through the
 * static TierByStarterPackName, and the tier leads to a set of assets in a loaded config. The two
 * steps are separate, so the tier can be found without a config.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "core/config/look/font_id.h"
#include "engine/config/config_file.h"

namespace Core {

// Default stands for a name that matches no tier; it has no assets of its own.
enum class StarterPackTier : qint32 { Bronze = 0, Silver = 1, Gold = 2, Default = 3 };

struct StarterPackAssets {
    AssetType PopupBackgroundImage;
    AssetType BankBackgroundImage;
    AssetType HeaderImage;
    AssetType BadgeImage;
    AssetType CloseButton;
    AssetType CrossedPrice;
    FontID BadgeTextFontStyle;

    static void Fields(auto& model, auto& field)
    {
        field("PopupBackgroundImage", model.PopupBackgroundImage);
        field("BankBackgroundImage", model.BankBackgroundImage);
        field("HeaderImage", model.HeaderImage);
        field("BadgeImage", model.BadgeImage);
        field("CloseButton", model.CloseButton);
        field("CrossedPrice", model.CrossedPrice);
        field("BadgeTextFontStyle", model.BadgeTextFontStyle);
    }
};

class StarterPacksAssetsConfig : public Engine::ConfigFile {
public:
    // Compared with the pack's name as it comes, so these must equal the names in use character by
    // character.
    static constexpr const char* BUNDLE_NAME_BRONZE = "starter_packs_name_bronze";
    static constexpr const char* BUNDLE_NAME_SILVER = "starter_packs_name_silver";
    static constexpr const char* BUNDLE_NAME_GOLD = "starter_packs_name_gold";

    static StarterPackTier TierByStarterPackName(const QString& name);
    // Packs of no known tier look like bronze ones.
    const StarterPackAssets& StarterPackAssetsForTier(StarterPackTier tier) const;
    // Reports through the log and changes nothing, so a config with gaps remains in use.
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("bronzeTierAssets", model.bronzeTierAssets);
        field("silverTierAssets", model.silverTierAssets);
        field("goldTierAssets", model.goldTierAssets);
    }

private:
    StarterPackAssets bronzeTierAssets;
    StarterPackAssets silverTierAssets;
    StarterPackAssets goldTierAssets;
};

}  // namespace Core
