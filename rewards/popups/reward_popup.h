/*
 * Declares a popup that holds the rewards still to be shown and moves through them click by click.
 * Reopening it only lengthens that list, so one popup can serve several batches.
 */
#pragma once

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/reward_popup_payload.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Rewards {

// Shows rewards that are granted already, one after another. Both buttons lead on.
class RewardPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, messageText)
    LAYOUT_PART(UI::TranslatableText, labelText)
    LAYOUT_PART(UI::TranslatableText, buttonText)
    LAYOUT_PART(UI::ExtendedText, amountText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, icon)
    LAYOUT_PART(Engine::Button, claimButton)
    LAYOUT_PART(Engine::Button, closeButton)
public:
    using Payload = Game::RewardPopupPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    // Further rewards follow those that are waiting.
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    // Appends without replacing, and passes over a payload of another type in silence; the caller
    // has to notice if nothing came.
    void take(const Game::PayloadPtr& payload);
    void showNext();

    // First in, first out. The reward on display is no longer in it, so empty means that the last
    // one is showing and the next click closes.
    QList<Game::RewardPayload> waiting;
};

}  // namespace Rewards
