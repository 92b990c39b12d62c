#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"

namespace UI::Market {

// Rows of the messages are striped by their place in the list that the backend sent.
inline void loadStripedTile(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader* background, int index)
{
    const QString LIST_BUNDLE = QStringLiteral("assets_lists");
    background->LoadSprite(LIST_BUNDLE, LIST_BUNDLE,
                           index % 2 ? QStringLiteral("list_tile_box_02") : QStringLiteral("list_tile_box_01"));
}

}  // namespace UI::Market
