#pragma once
#include "engine/ui/look/graphic.h"
#include "game/balance/balance_lookup.h"
#include "ui/styles/readable_ground.h"

namespace UI {

// Gives a ground the colour of a collection, dark enough for white texts; one that the game's balance does not know
// changes nothing.
inline void tintByCollection(Engine::Graphic* ground, const QString& collectionID,
                             const Core::BalanceConfig& config = Game::BalanceLookup::current())
{
    if (const auto colour = Game::BalanceLookup::collectionColour(config, collectionID))
        ground->setColor(groundForWhite(*colour));
}

}  // namespace UI
