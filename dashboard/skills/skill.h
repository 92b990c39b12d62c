#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/balance/balance_config.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/slider.h"
#include "game/account/player_skills.h"
#include "ui/buttons/discount_item.h"
#include "ui/locale/translatable_text.h"

namespace Dashboard {

// A row of the skills tab. Until the highest level a tap offers the next one.
class Skill : public UI::DiscountItem {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Engine::Button, plusButton)
    LAYOUT_PART(UI::ExtendedText, plusText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, background)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, icon)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(UI::ExtendedText, statusText)
    LAYOUT_PART(Engine::Slider, levelBar)

public:
    // Guests are reminded to register at every level that is a multiple of it.
    static constexpr int SKILL_REMINDER_THRESHOLD = 5;
    static constexpr QLatin1String MAX_LEVEL_REACHED_KEY{"skill_maxed"};
    static constexpr QLatin1String DISCOUNT_NAME_KEY{"discount_percent_label"};

    struct Payload {
        Game::Skill Skill;
        Core::SkillConfig Config;
        int Index = 0;
    };
    using DiscountItem::DiscountItem;

    void SetData(const Payload& data);
    const QString& Name() const { return payload.Skill.Name; }

protected:
    void onCreated() override;

private:
    void showTitle();
    void openSkillFlyout();

    Payload payload;
    bool isGuest = false;
};

}  // namespace Dashboard
