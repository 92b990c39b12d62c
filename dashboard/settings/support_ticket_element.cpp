#include "dashboard/settings/support_ticket_element.h"

#include "ui/lists/striped_tile.h"

namespace UI::Screens::Settings {

void SupportTicketElement::Init(const Payload& payload)
{
    title->SetKey(payload.Categories.Title);
    description->SetKey(payload.Categories.Description);
    loadStripedTile(loader, payload.Index);
    button->onClick.removeAll();
    button->onClick.add([payload] {
        if (payload.Callback)
            payload.Callback(payload.Categories.Tag);
        else
            qCritical("Callback for this button is null");
    });
}

}  // namespace UI::Screens::Settings
