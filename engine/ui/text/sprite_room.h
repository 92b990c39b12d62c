#pragma once

// The room that a sprite takes in a line of text, in parts of the font's size.
namespace Engine::SpriteRoom {

// A little higher than capitals, and as wide as its picture asks.
inline constexpr double HEIGHT = 1.1;
// The air on either side.
inline constexpr double GAP = 0.08;

}  // namespace Engine::SpriteRoom
