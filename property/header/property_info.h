#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/button.h"
#include "game/portfolio/property_level_payload.h"
#include "game/property/shares_data.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// What a venue is, as the blocks at the head of a card show it.
struct PropertyDescription {
    static constexpr QLatin1String CITY_MARKERS_BUNDLE_NAME{"assets_levelup_building_default"};
    static constexpr qint64 LEVEL_REQUIREMENT_SHARES = 500;

    QString Name;
    QString Country;
    QString City;
    Game::SharesDatum Shares;
    QString CollectionID;
    QString CategoryNameID;  // "category.cafe"
    std::optional<qint64> Level;
    std::optional<qint32> Valuation;
    double Latitude = 0;
    double Longitude = 0;
    std::function<void()> OnClosed;                           // for the level popup; may be absent
    std::optional<Game::PropertyLevelUpPayload> LevelUpData;  // only where the player owns shares

    // "Paris, France", without what is missing.
    QString Place() const;
    Game::VenueIconPayload Icon() const;
    Core::AssetType Building() const;
};

// The head of a card, and the way to the level popup. Its layout is PropertyBlock, hidden until it is filled.
class PropertyInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::TranslatableText, categoryText)
    LAYOUT_PART(UI::ExtendedText, addressText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::ExtendedText, levelText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, levelImage)
    LAYOUT_PART(Engine::Behaviour, levelUpIcon)
    LAYOUT_PART(Engine::Button, levelButton)
    LAYOUT_PART(Engine::Button, categoryButton)

public:
    using Payload = PropertyDescription;
    using TotalSharesData = Game::TotalSharesData;
    using OwnedSharesData = Game::OwnedSharesData;

    using Behaviour::Behaviour;

    void Initialize(const Payload& payload, bool interactable);
    void SetExpand(bool interactable);
    bool IsLastLevel() const;

protected:
    void onCreated() override;

private:
    void setUI();
    void onLevelOpened();

    Payload payload;
};

}  // namespace Property
