/*
 * Fills one support category row and passes the category's tag to the payload's callback on a
 * click.
 */
#include "account/screens/settings/support_ticket_element.h"

namespace UI::Screens::Settings {

void SupportTicketElement::Init(const Payload& payload)
{
    title->SetKey(payload.Categories.Title);
    description->SetKey(payload.Categories.Description);
    // Backgrounds alternate by index: 0 takes the first image, 1 the second, 2 the first again.
    loader->LoadSprite(BundlesLoader::Bundles::Core::AssetType::sprite(
        QStringLiteral("assets_lists"), QLatin1String(payload.Index % 2 ? "list_tile_box_02" : "list_tile_box_01")));
    // Without this, a row filled twice would also call the earlier callback.
    button->onClick.removeAll();
    button->onClick.add([payload] {
        if (payload.Callback)
            payload.Callback(payload.Categories.Tag);
        else
            qCritical("Callback for this button is null");
    });
}

}  // namespace UI::Screens::Settings
