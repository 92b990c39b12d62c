/*
 * Gives out the pictures and markup for lootboxes and premium venues. The names are private
 * strings with built-in values, which Fields exposes for reading the config; the getters combine a
 * bundle name with a sprite name on each call. Tier lookups accept any number, so callers need not
 * check the range first.
 */
#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"

namespace Core {

// What lootboxes and their venues look like.
class LootboxUIConfig : public Engine::ConfigFile {
public:
    // Just the number: the tier getters below do not consult it, but have their own rule for
    // unknown tiers.
    qint32 FallbackTier() const { return fallbackTier; }
    // Markup around the names of premium venues; {0} is the name.
    QString PremiumTextGradientModification() const { return premiumTextGradientModification; }
    // Made of the premium bundle, while the pictures by tier come from the gradients bundle. A
    // change of one bundle name leaves the other group alone.
    AssetType GetChestForLootboxesAmount() const { return AssetType::Sprite(premiumAssetsBundles, lootboxChestSmall); }
    AssetType GetPromotedLootboxVenueHighLightForTier(qint32 tier) const;
    AssetType GetPremiumVenueBackgroundFallbackForTier(qint32 tier) const;
    void Check() const override {}

    // The strings are the keys of the config and repeat the members' names; renaming a member
    // while keeping its string leaves existing files readable.
    static void Fields(auto& model, auto& field)
    {
        field("fallbackTier", model.fallbackTier);
        field("premiumTextGradientModification", model.premiumTextGradientModification);
        field("premiumAssetsBundles", model.premiumAssetsBundles);
        field("gradientsAssetsBundleName", model.gradientsAssetsBundleName);
        field("lootboxChestSmall", model.lootboxChestSmall);
        field("lootboxChestMedium", model.lootboxChestMedium);
        field("lootboxChestLarge", model.lootboxChestLarge);
        field("tier1Highlight", model.tier1Highlight);
        field("tier2Highlight", model.tier2Highlight);
        field("tier3Highlight", model.tier3Highlight);
        field("tier4Highlight", model.tier4Highlight);
        field("tier1FallbackBackgroundAssetName", model.tier1FallbackBackgroundAssetName);
        field("tier2FallbackBackgroundAssetName", model.tier2FallbackBackgroundAssetName);
        field("tier3FallbackBackgroundAssetName", model.tier3FallbackBackgroundAssetName);
        field("tier4FallbackBackgroundAssetName", model.tier4FallbackBackgroundAssetName);
    }

private:
    // These initial values hold until Fields puts something else in their place.
    qint32 fallbackTier = 4;
    QString premiumTextGradientModification =
        QStringLiteral("<i><b><gradient=\"ColorGradient_GradientGold\">{0}</gradient></b></i>");
    QString premiumAssetsBundles = QStringLiteral("assets_premium");
    QString gradientsAssetsBundleName = QStringLiteral("assets_gradients");
    QString lootboxChestSmall = QStringLiteral("icon_lootbox");
    QString lootboxChestMedium = QStringLiteral("icon_multilootbox_S");
    QString lootboxChestLarge = QStringLiteral("icon_multilootbox_L");
    // The highlights and the fallback backgrounds below start out with the same four names, but
    // are separate fields: setting tier2Highlight alone changes the highlight of tier 2 and leaves
    // its background as it was.
    QString tier1Highlight = QStringLiteral("gradient_prem_t1_startPopup");
    QString tier2Highlight = QStringLiteral("gradient_prem_t2_startPopup");
    QString tier3Highlight = QStringLiteral("gradient_prem_t3_startPopup");
    QString tier4Highlight = QStringLiteral("gradient_prem_t4_startPopup");
    QString tier1FallbackBackgroundAssetName = QStringLiteral("gradient_prem_t1_startPopup");
    QString tier2FallbackBackgroundAssetName = QStringLiteral("gradient_prem_t2_startPopup");
    QString tier3FallbackBackgroundAssetName = QStringLiteral("gradient_prem_t3_startPopup");
    QString tier4FallbackBackgroundAssetName = QStringLiteral("gradient_prem_t4_startPopup");
};

}  // namespace Core
