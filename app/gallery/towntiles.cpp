/*
 * Builds a tile source from the backend's address, with places for zoom, column and row.
 */
#include "towntiles.h"

#include "launch.h"

std::shared_ptr<Engine::TileSource> townTiles()
{
    const QString address = Engine::Launch::current().backend.value("TILES") + "/{z}/{x}/{y}";
    return std::make_shared<Engine::AddressTileSource>(address);
}
