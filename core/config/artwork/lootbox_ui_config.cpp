/*
 * Picks the names of pictures by tier and joins them with the gradients bundle to make sprite
 * assets.
 */
#include "core/config/artwork/lootbox_ui_config.h"

namespace Core {
namespace {

// Whatever is not 1, 2 or 3 gets the last name: tier 4, but also 0 or 7. The result refers to one
// of the arguments, so these must outlive its use.
const QString& ofTier(qint32 tier, const QString& first, const QString& second, const QString& third,
                      const QString& other)
{
    return tier == 1 ? first : tier == 2 ? second : tier == 3 ? third : other;
}

}  // namespace

AssetType LootboxUIConfig::GetPromotedLootboxVenueHighLightForTier(qint32 tier) const
{
    return AssetType::Sprite(gradientsAssetsBundleName,
                             ofTier(tier, tier1Highlight, tier2Highlight, tier3Highlight, tier4Highlight));
}

AssetType LootboxUIConfig::GetPremiumVenueBackgroundFallbackForTier(qint32 tier) const
{
    return AssetType::Sprite(gradientsAssetsBundleName,
                             ofTier(tier, tier1FallbackBackgroundAssetName, tier2FallbackBackgroundAssetName,
                                    tier3FallbackBackgroundAssetName, tier4FallbackBackgroundAssetName));
}

}  // namespace Core
