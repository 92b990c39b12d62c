#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/text/label.h"
#include "game/map/venue_icon_payload.h"
#include "ui/icons/icon_layers.h"

namespace UI {

// What both icons of premium venues have: the inside and frame of the tier, and an area's vignette.
class PremiumIconBase : public Engine::Behaviour, public Game::IPremiumVenueIcon {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the premium icons")
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, collectionImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, vignetteImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, frameImage)

public:
    static constexpr QLatin1String COLLECTION_DEFAULT{"hex_prem_t2_inside"};
    static constexpr QLatin1String COLLECTION_DEFAULT_NONNFT{"hex_prem_t5_inside"};
    static constexpr QLatin1String FRAME_AREA_DEFAULT{"hex_prem_land_frame"};
    static constexpr QLatin1String FRAME_NOT_AREA_DEFAULT{"hex_prem_t2_frame"};
    static constexpr QLatin1String FRAME_NOT_AREA_DEFAULT_NONNFT{"hex_prem_t5_frame"};
    static constexpr QLatin1String VIGNETTE_PATH{"hex_prem_land_inside"};
    static constexpr QLatin1String PREMIUM_PREFIX{"category."};
    static constexpr QLatin1String PREMIUM_SUFFIX{"Premium"};

    using Behaviour::Behaviour;
    void Setup(const Game::PremiumVenueIconPayload& payload) final { setupIcon(payload); }

protected:
    virtual void setupIcon(const Game::PremiumVenueIconPayload& payload);
    static QString symbolOf(const Game::PremiumVenueIconPayload& payload);
    static bool loadAreaMarker(IconLayers::Layer* layer, const Game::PremiumVenueIconPayload& payload);
};

// In lists and on cards. Its layout is ListPremiumIcon.
class PremiumVenueIcon : public UI::PremiumIconBase {
    Q_OBJECT
    QML_ELEMENT
    // Placed for a symbol; an area's marker covers the whole icon.
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, categoryImage)

public:
    using PremiumIconBase::PremiumIconBase;

protected:
    void setupIcon(const Game::PremiumVenueIconPayload& payload) override;

private:
    std::optional<Engine::RectPlace> m_symbolPlace;
};

// On the map, with the number of shares. Its layout is MapPremiumIcon.
class PremiumVenueIconSpriteRenderer : public UI::PremiumIconBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, flagIcon)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, categoryIcon)
    LAYOUT_PART(Engine::Behaviour, noSharesLabel)
    LAYOUT_PART(Engine::Behaviour, sharesLabel)
    LAYOUT_PART(Engine::Label, sharesText)

public:
    static constexpr QLatin1String CATEGORY_DEFAULT_COUNTRY{"country"};

    using PremiumIconBase::PremiumIconBase;

protected:
    void setupIcon(const Game::PremiumVenueIconPayload& payload) override;
};

}  // namespace UI
