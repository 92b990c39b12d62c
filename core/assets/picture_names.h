#pragma once
#include <QString>

namespace Core {

// Lets layouts name a picture of a bundle: "bundle/name", a sprite of the bundle's atlas or a picture by itself.
//     Image { picture: "assets_lists/list_tile_box_01" }
void namePicturesForLayouts();

// Shows all such pictures of a bundle anew, when it has come or changed.
void showPicturesAnew(const QString& bundle);

}  // namespace Core
