/*
 * Declares the popup around a property's level content, with the name and base information of the
 * property above it.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "portfolio/common/base_info.h"
#include "portfolio/level/level_up_content.h"
#include "ui/navigation/popup/popup.h"

namespace Portfolio {

class PropertyLevelPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(Portfolio::BaseInfo, baseInfo)
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(Portfolio::LevelUpContent, levelContent)

public:
    using Payload = Game::PropertyLevelPayload;

    using Popup::Popup;
    int Identifier() const override;
    // Needs a PropertyLevelPayload. With none, the popup logs an error and closes itself before
    // its parts are filled.
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
};

}  // namespace Portfolio
