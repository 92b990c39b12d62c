#pragma once
#include "engine/object/layout_part.h"
#include "portfolio/common/base_info.h"
#include "portfolio/level/level_up_content.h"
#include "ui/navigation/popup/popup.h"

namespace UI::New::Level {

class PropertyLevelPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(UI::New::BaseInfo, baseInfo)
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(UI::New::Level::LevelUpContent, levelContent)

public:
    using Payload = PropertyLevelPayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;
};

}  // namespace UI::New::Level
