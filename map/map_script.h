#pragma once

namespace Map {

// Lets scripts ask about the map.
void addMapToScripts();

}  // namespace Map
