/*
 * Queues the sort and filter popups for a list and makes the handler that shows on a button
 * whether its choice is active. The payloads are built at once, so the list itself is needed only
 * during the call.
 */
#include "ui/filters/list_choices.h"

#include "engine/text/logging.h"
#include "engine/ui/input/button.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/buttons/composite_selectable.h"
#include "ui/filters/choice_mark.h"
#include "ui/filters/filter_venues_popup.h"
#include "ui/filters/sort_venues_popup.h"
#include "ui/navigation/screens_controller.h"

namespace UI::ListChoices {

// The popup must be one derived from SortVenuesPopup, as only those read this payload.
void openSorting(Game::PopupIdentifier popup, const ISortable* list)
{
    using Payload = SortVenuesPopup::SortingPayload;
    ScreensController::Instance()->EnqueuePopup(popup, std::make_shared<Payload>(list));
}

void openFiltering(bool withToggles, const IFilterable* list)
{
    using Payload = FilterVenuesPopup::Payload;
    // The false hides the nearby and portfolio toggles.
    ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::FilterVenues,
                                                std::make_shared<Payload>(withToggles, false, list));
}

Engine::Handler<bool> shimmerOf(const Engine::Button* button, const char* purpose)
{
    // Captures bare pointers: button and purpose must outlive the handler. A missing dot is
    // accepted silently, a missing shimmer is logged.
    return [button, purpose](bool active) {
        if (auto* const mark = button->get<ChoiceMark>())
            mark->Show(active);
        auto* const shimmer = button->get<IdleShimmerCompositeButton>();
        if (!shimmer)
            Engine::Log::warning("Failed to trigger {0} shimmering due to IdleShimmerCompositeButtonis null", purpose);
        else if (active)
            shimmer->Play();
        else
            shimmer->Stop();
    };
}

}  // namespace UI::ListChoices
