#pragma once

#include <QString>

namespace Engine {
class Graphic;
}

namespace UI::Cards {

// Gives the ground of a card the colour of a collection; one that the game's balance does not know changes nothing.
void tintByCollection(Engine::Graphic* ground, const QString& collectionID);

}  // namespace UI::Cards
