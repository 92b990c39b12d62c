#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/dashboard/collection_popup_payload.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Dashboard {

// How far the player has come in one collection, and the rent bonus now and at the next level. A tap beside it closes
// it.
class CollectionPopup : public UI::Popup, public Engine::ClickReceiver {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, collectionNameText)
    LAYOUT_PART(UI::ExtendedText, progressText)
    LAYOUT_PART(UI::ExtendedText, nextLevelText)
    LAYOUT_PART(UI::ExtendedText, collectionBoostText)
    LAYOUT_PART(UI::ExtendedText, nextLevelBoostText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, collectionTexture)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, collectionImage)  // its marker
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, background)  // the card

public:
    using Payload = Game::CollectionPopupPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    void onPointerClick(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;

private:
    void setUI(const Game::Collection& collection, const Core::CollectionConfig& config);
};

}  // namespace Dashboard
