#include "towntiles.h"

#include "launch.h"

std::shared_ptr<Engine::TileSource> townTiles()
{
    return std::make_shared<Engine::AddressTileSource>(Engine::Launch::current().backend.value("TILES") + "/{z}/{x}/{y}");
}
