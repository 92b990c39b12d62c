// The map's vector tiles.
#include "sandbox/services/services.h"

#include "sandbox/town/town_tile.h"

namespace Sandbox {

void addTiles(Backend& backend)
{
    // The row may carry a file's ending.
    ServiceRoutes(backend, "TILES").get("/{zoom}/{column}/{row}", [](const Call& call) -> Answer {
        // Each part has its own flag, since a failed conversion gives 0, which is also a real
        // coordinate. For the row only the text before the first dot is read, so "12.pbf" means
        // row 12.
        bool isZoom = false, isColumn = false, isRow = false;
        const int zoom = call.place("zoom").toInt(&isZoom), column = call.place("column").toInt(&isColumn);
        const int row = call.place("row").section('.', 0, 0).toInt(&isRow);
        if (!isZoom || !isColumn || !isRow)
            return refusal(404, "NOT_FOUND", "There is no such tile");
        return Answer::bytes(townTile(zoom, column, row), "application/x-protobuf");
    });
}

}  // namespace Sandbox
