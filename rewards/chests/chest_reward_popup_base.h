#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/chest_payloads.h"
#include "rewards/chests/chest_animation.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Rewards {

// Opens a chest, and leaves what comes out of it to its subclass. A layout needs:
//
//     caseArea: chest; titleText: title.text; closeButton: close
//     Backdrop { id: dim; alpha: 0 }
//     ChestArea { id: chest; background: dim; bottomTextTrigger: tap }
//     TapArea { id: tap; hint.key: "claim_chest_tap_to_open_label" }
//     StageTitle { id: title }
//     StageCloseButton { id: close }
class ChestRewardPopupBase : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::ChestAnimation, caseArea)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(Engine::Button, closeButton)
public:
    using Payload = Game::ChestRewardBasePayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    // Also starts a refresh of the balance.
    void Close() override;

protected:
    void onCreated() override;
    // The chest is open.
    virtual void setRewardsUI() {}
};

}  // namespace Rewards
