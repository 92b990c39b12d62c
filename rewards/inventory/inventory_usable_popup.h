#pragma once

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/free_claimable.h"
#include "ui/countdown/countdown.h"
#include "ui/locale/translatable_text.h"

namespace Rewards {

// The panel of an InventoryController: a card, and a button that spends it.
class InventoryUsablePopup : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, cardPicture)
    LAYOUT_PART(UI::TranslatableText, claimableText)
    LAYOUT_PART(Engine::Button, freeClaimButton)
public:
    using Behaviour::Behaviour;

    // `onRefreshed` is asked for a new list once the card has expired.
    void Initialize(const Game::UsableDataPtr& model, const Game::InventoryControllerPayload& payload,
                    Core::ReloadSchedule::Reload onRefreshed);

    Game::CardPtr Card;

protected:
    void onCreated() override;

private:
    // Static: spending the last card takes the panel away before the answer comes.
    static Engine::Task<> claim(Engine::Ref<InventoryUsablePopup> panel);

    Game::InventoryControllerPayload payload;
    UI::Countdown expiry;
};

}  // namespace Rewards
