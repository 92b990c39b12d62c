#pragma once
#include "engine/object/layout_part.h"
#include "game/map/venue_icon_payload.h"
#include "ui/icons/icon_layers.h"
#include "ui/text/extended_text.h"

namespace UI {

// A venue in lists and on cards: its collection's hexagon, its category's symbol, stars, level and a decoration. A
// missing sprite gives way to a default one, or leaves its place empty. Its layout is ListVenueIcon.
class VenueIcon : public Engine::Behaviour, public Game::IVenueIcon {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, collectionImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, categoryImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, starsImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, levelImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, topLeftImage)
    LAYOUT_PART(Engine::Label, levelText)

public:
    static constexpr QLatin1String COLLECTION_DEFAULT{"collection.default"};
    static constexpr QLatin1String LEVEL_DEFAULT{"level_default"};
    static constexpr QLatin1String LEVEL_UP_DEFAULT{"levelup_default"};
    static constexpr QLatin1String PAPERWORK_DEFAULT{"paperwork_default"};

    using Behaviour::Behaviour;
    void Setup(const Game::VenueIconPayload& payload) final { setupIcon(payload); }

protected:
    virtual void setupIcon(const Game::VenueIconPayload& payload);
    // `symbol` is empty for a category that the configuration does not know.
    virtual void showCategory(const Game::VenueIconPayload& payload, const QString& symbol);

private:
    void showLevel(const Game::VenueIconPayload& payload);
    void showDecoration(const Game::VenueIconPayload& payload);
};

// The same on the map, with the number of shares. Its layout is MapVenueIcon.
class VenueIconSpriteRenderer : public UI::VenueIcon {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, noSharesLabel)
    LAYOUT_PART(Engine::Label, sharesText)
    OPTIONAL_PART(Engine::Behaviour, sharesTag)  // the ground of both

public:
    using VenueIcon::VenueIcon;

protected:
    void setupIcon(const Game::VenueIconPayload& payload) override;
    void showCategory(const Game::VenueIconPayload& payload, const QString& symbol) override;

private:
    void setShares(qint64 shares);
};

}  // namespace UI
