#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"

// Venue icons are layers of sprites that are found by their names.
namespace UI::IconLayers {

using Layer = Core::RuntimeTextureBundleLoader;

inline constexpr QLatin1String COMBINED_SPRITE_ATLAS_NAME{"assets_markers_combined"};
inline constexpr QLatin1String CATEGORIES_SPRITE_ATLAS_NAME{"assets_markers_categories"};
inline constexpr QLatin1String NFT_SPRITE_ATLAS_NAME{"assets_markers_nft"};
inline constexpr QLatin1String CATEGORY_DEFAULT{"default"};

// Shows the first of the atlas's sprites that there is, and says whether there was one. Empty names are passed over.
// The layer is hidden without a sprite, and when it is not wanted.
bool show(Layer* layer, bool wanted, const QString& atlas, const QStringList& names);

}  // namespace UI::IconLayers
