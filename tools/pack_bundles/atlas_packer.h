#pragma once
#include "engine/assets/atlas_file.h"
#include "tools/pack_bundles/picture_source.h"

// Small pictures side by side on shared pages, large ones on a page each, and where each of them lies. The order of the
// pictures becomes that of the sprites. The same pictures always give the same pages. The names of the pages are left
// to the caller.
struct PackedAtlas {
    QList<QImage> pages;
    Engine::AtlasFile file;
};
PackedAtlas packAtlas(const QList<DrawnPicture>& pictures);
