#pragma once

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/reward_popup_payload.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Popups {

// Shows rewards that are granted already, one after another. Both buttons lead on.
class RewardPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, titleText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, messageText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, labelText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, buttonText)
    LAYOUT_PART(UI::ExtendedText, amountText)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, icon)
    LAYOUT_PART(Engine::Button, claimButton)
    LAYOUT_PART(Engine::Button, closeButton)
public:
    using Payload = Reward::RewardPopupPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;
    // Further rewards follow those that are waiting.
    void OnReopened(const UI::PayloadPtr& payload, int sortOrder) override;

private:
    void take(const UI::PayloadPtr& payload);
    void showNext();

    QList<Reward::IPayload> waiting;
};

}  // namespace UI::Popups
