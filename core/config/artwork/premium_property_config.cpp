/*
 * Chooses the set of assets for a tier; 1 has no case of its own and shares the default with 0,
 * negative numbers and those above 4.
 */
#include "core/config/artwork/premium_property_config.h"

namespace Core {

const PremiumPropertyAssetTypes& PremiumPropertyConfig::PremiumPropertyAssetsByTier(qint32 tier) const
{
    switch (tier) {
    case 2:
        return tier2Assets;
    case 3:
        return tier3Assets;
    case 4:
        return tier4Assets;
    default:
        return tier1Assets;
    }
}

}  // namespace Core
