#pragma once
#include "tile_source.h"

#include <memory>

// The map's tiles from the backend that the program was started with.
std::shared_ptr<Engine::TileSource> townTiles();
