/*
 * Fills one category row and returns its tag on a tap.
 */
#include "dashboard/settings/support_ticket_element.h"

#include "engine/text/logging.h"
#include "ui/lists/striped_tile.h"

namespace Dashboard {

void SupportTicketElement::Init(const Payload& payload)
{
    title->SetKey(payload.Categories.Title);
    description->SetKey(payload.Categories.Description);
    UI::loadStripedTile(loader, payload.Index);
    // Lets a row be initialised again without keeping its former handler.
    button->onClick.removeAll();
    // Captured by value, because the caller passes a temporary that is gone before any tap.
    button->onClick.add([payload] {
        if (payload.Callback)
            payload.Callback(payload.Categories.Tag);
        else
            Engine::Log::error("Callback for this button is null");
    });
}

}  // namespace Dashboard
