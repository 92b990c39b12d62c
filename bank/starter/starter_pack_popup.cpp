#include "bank/starter/starter_pack_popup.h"

#include "core/services/time_service.h"
#include "engine/reactive/operators.h"
#include "game/navigation/popup_identifiers.h"

namespace Bank {

int StarterPackPopup::Identifier() const { return Game::PopupIdentifier::StarerPackPopup; }

void StarterPackPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add([this] { Close(); });
    const auto offered = Game::payloadAs<Game::StarterPackPopupPayload>(payload);
    if (!offered)
        return;

    Game::StarterPackPopupPayload shown = *offered;
    shown.OnPurchase = [this, offered](const QString& bundleID) {
        const Engine::Task<bool> purchase = offered->OnPurchase(bundleID);
        // One that ends at once was refused by the shop, which has said why.
        if (!purchase.isDone())
            Close();
        return purchase;
    };
    pack->Initialize(shown);
    // Nobody gets a second one, and the player may have bought the first on another phone.
    const auto closeIfOver = [this](const Game::PlayerState& now) {
        if (!now.IsOfferedAt(Core::TimeService::UtcNow()))
            Close();
    };
    Engine::queued(state.Stream()).subscribe(closeIfOver).untilHidden(this);
}

}  // namespace Bank
