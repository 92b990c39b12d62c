#pragma once

// Lets scripts ask about the map.
void addMapToScripts();
