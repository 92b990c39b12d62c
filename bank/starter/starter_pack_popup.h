/*
 * Declares the popup that sells a single starter pack. OnInstantiated fills the pack part from its
 * payload, and the mirrored player state then closes the popup once the offer is over.
 */
#pragma once
#include "bank/starter/starter_pack_item.h"
#include "core/session/game_session.h"
#include "game/bank/starter_pack_service.h"
#include "game/changes.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/popup/popup.h"

namespace Bank {

// One starter pack, large. It closes when its price is pressed.
class StarterPackPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Bank::StarterPackItem, pack)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Popup::Popup;
    int Identifier() const override;
    // Without a StarterPackPopupPayload just the close button is wired.
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    UI::ViewMirror<Game::PlayerState> state{[] { return service<Game::IStarterPackService>()->GetPlayerState({}); },
                                            Game::Holds::Shop};
};

}  // namespace Bank
