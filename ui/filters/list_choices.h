#pragma once
#include "engine/reactive/stream.h"
#include "game/navigation/identifiers.h"

namespace Engine {
class Button;
}
namespace UI::Popups::SortingAndFiltering {
class IFilterable;
class ISortable;
}  // namespace UI::Popups::SortingAndFiltering

// What the sort and filter buttons of every list of venues do.
namespace UI::ListChoices {

void openSorting(PopupIdentifier popup, const Popups::SortingAndFiltering::ISortable* list);
void openFiltering(bool withToggles, const Popups::SortingAndFiltering::IFilterable* list);
// Lets the button shine, and wear its dot, while its choice changes the list. `purpose` is for the log.
Engine::Handler<bool> shimmerOf(const Engine::Button* button, const char* purpose);

}  // namespace UI::ListChoices
