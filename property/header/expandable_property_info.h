/*
 * Declares a card section that sums up a venue and can hold the level-up view within its own
 * layout. It keeps a copy of its data, which button presses and config changes use after
 * Initialize has returned.
 */
#pragma once
#include "engine/reactive/subscription.h"
#include "property/card/card_section.h"
#include "property/header/property_info.h"

namespace Property {

// The head of a card with the level-up inside it, in place of a popup. Its layout is ExpandablePropertyBlock.
class ExpandablePropertyInfo : public Property::CardSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(ExpandablePropertyInfo)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::ExtendedText, nameText)
    LAYOUT_PART(UI::TranslatableText, categoryText)
    LAYOUT_PART(UI::ExtendedText, addressText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, levelImage)
    LAYOUT_PART(Engine::Button, inactiveExpandButton)  // says why the block does not open
    LAYOUT_PART(Engine::Button, infoButton)
    LAYOUT_PART(Engine::Behaviour, optionsContent)
    LAYOUT_PART(Engine::Button, levelButton)
    LAYOUT_PART(Engine::Behaviour, content)
    LAYOUT_TEMPLATE(levelUpContent)

public:
    static constexpr QLatin1String LEVEL_UP_REQUIREMENTS_KEY{"property_level_up_not_enough_shares"};

    // IsExpandable is false unless the caller sets it, and then the block neither opens nor offers
    // the button that explains why.
    struct PropertyData : PropertyDescription {
        bool IsExpandable = false;
    };

    using CardSection::CardSection;

    void Initialize(const PropertyData& data);

protected:
    void expand() override;
    void collapse() override;
    void onCreated() override;

private:
    void setUI();
    // True is not enough to open the block: IsExpandable and the required number of shares count
    // as well.
    void setExpand(bool isBelowMaxLevel);
    void showRequirement();
    void openLevelUp();

    PropertyData m_data;
    // Set by openLevelUp, and empty before its first call.
    Engine::Ref<Engine::Behaviour> m_levelUpView;
    Engine::Slot m_configs;
};

}  // namespace Property
