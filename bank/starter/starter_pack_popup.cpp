#include "bank/starter/starter_pack_popup.h"

namespace UI::Popups {

void StarterPackPopup::OnInstantiated(const PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add([this] { Close(); });
    const auto offered = std::dynamic_pointer_cast<StarterPackPopupPayload>(payload);
    if (!offered)
        return;

    StarterPackPopupPayload shown = *offered;
    shown.OnPurchase = [this, offered](const QString& bundleID) {
        if (offered->OnPurchase)
            offered->OnPurchase(bundleID);
        Close();
    };
    pack->Initialize(shown);
}

}  // namespace UI::Popups
