#pragma once
#include "engine/reactive/stream.h"
#include "game/navigation/identifiers.h"

namespace Engine {
class Button;
}
namespace UI {
class IFilterable;
class ISortable;
}  // namespace UI

// What the sort and filter buttons of every list of venues do.
namespace UI::ListChoices {

void openSorting(Game::PopupIdentifier popup, const ISortable* list);
void openFiltering(bool withToggles, const IFilterable* list);
// Lets the button shine, and wear its dot, while its choice changes the list. `purpose` is for the log.
Engine::Handler<bool> shimmerOf(const Engine::Button* button, const char* purpose);

}  // namespace UI::ListChoices
