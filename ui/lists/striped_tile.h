#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"

namespace UI {

// The ground of a row, striped by its place in the list.
inline void loadStripedTile(Core::RuntimeTextureBundleLoader* background, int index)
{
    const QString LIST_BUNDLE = QStringLiteral("assets_lists");
    background->LoadSprite(LIST_BUNDLE, LIST_BUNDLE,
                           index % 2 ? QStringLiteral("list_tile_box_02") : QStringLiteral("list_tile_box_01"));
}

}  // namespace UI
