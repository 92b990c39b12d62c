#include "bank/starter/starter_pack_popup.h"

#include "core/services/time_service.h"
#include "engine/reactive/operators.h"
#include "game/navigation/popup_identifiers.h"

namespace UI::Popups {

int StarterPackPopup::Identifier() const { return PopupIdentifier::StarerPackPopup; }

void StarterPackPopup::OnInstantiated(const PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add([this] { Close(); });
    const auto offered = payloadAs<StarterPackPopupPayload>(payload);
    if (!offered)
        return;

    StarterPackPopupPayload shown = *offered;
    shown.OnPurchase = [this, offered](const QString& bundleID) {
        const Engine::Task<bool> purchase = offered->OnPurchase(bundleID);
        // One that ends at once was refused by the shop, which has said why.
        if (!purchase.isDone())
            Close();
        return purchase;
    };
    pack->Initialize(shown);
    // Nobody gets a second one, and the player may have bought the first on another phone.
    const auto closeIfOver = [this](const Models::StarterPacks::PlayerState& now) {
        if (!now.IsOfferedAt(Services::TimeService::UtcNow()))
            Close();
    };
    Engine::queued(state.stream()).subscribe(closeIfOver).untilHidden(this);
}

}  // namespace UI::Popups
