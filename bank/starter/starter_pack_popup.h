#pragma once
#include "bank/starter/starter_pack_item.h"
#include "core/session/game_session.h"
#include "game/bank/starter_pack_service.h"
#include "game/changes.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Popups {

// One starter pack, large. It closes when its price is pressed.
class StarterPackPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Bank::StarterPackItem, pack)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const PayloadPtr& payload, int sortOrder) override;

private:
    UI::ViewMirror<Models::StarterPacks::PlayerState> state{
        [] { return service<Services::IStarterPackService>()->GetPlayerState({}); }, Holds::Shop};
};

}  // namespace UI::Popups
