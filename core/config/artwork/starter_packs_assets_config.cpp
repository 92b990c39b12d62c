/*
 * Maps the names of starter packs to tiers and tiers to their assets, and reports fields that the
 * config leaves unset.
 */
#include "core/config/artwork/starter_packs_assets_config.h"

#include "core/config/look/missing_fields.h"
#include "engine/text/logging.h"

namespace Core {

// Compares the whole name, letter case included; another spelling gives Default.
StarterPackTier StarterPacksAssetsConfig::TierByStarterPackName(const QString& name)
{
    if (name == QLatin1String(BUNDLE_NAME_BRONZE))
        return StarterPackTier::Bronze;
    if (name == QLatin1String(BUNDLE_NAME_SILVER))
        return StarterPackTier::Silver;
    if (name == QLatin1String(BUNDLE_NAME_GOLD))
        return StarterPackTier::Gold;
    return StarterPackTier::Default;
}

// Bronze has no case of its own: it shares the default branch with Default.
const StarterPackAssets& StarterPacksAssetsConfig::StarterPackAssetsForTier(StarterPackTier tier) const
{
    switch (tier) {
    case StarterPackTier::Silver:
        return silverTierAssets;
    case StarterPackTier::Gold:
        return goldTierAssets;
    default:
        return bronzeTierAssets;
    }
}

// Logs each missing field with its tier and goes on, so one run shows the gaps of all three tiers.
// The pairs hold references, so no assets are copied.
void StarterPacksAssetsConfig::Check() const
{
    const std::pair<const char*, const StarterPackAssets&> tiers[] = {
        {"bronzeTierAssets", bronzeTierAssets},
        {"silverTierAssets", silverTierAssets},
        {"goldTierAssets", goldTierAssets},
    };
    for (const auto& [tier, assets] : tiers) {
        for (const QString& field : MissingFields::Of(assets))
            Engine::Log::error("Starterpacks config {0} {1} is null", tier, field);
    }
}

}  // namespace Core
