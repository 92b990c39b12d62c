#pragma once
#include "engine/object/layout_part.h"
#include "game/map/venue_icon_payload.h"
#include "ui/icons/icon_layers.h"
#include "ui/text/extended_text.h"

namespace UI {

// A venue in lists and on cards: its collection's hexagon, its category's symbol, stars, level and a decoration. A
// missing sprite gives way to a default one, or leaves its place empty. Its layout is ListVenueIcon.
class VenueIcon : public Engine::Behaviour, public IVenueIcon {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, collectionImage)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, categoryImage)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, starsImage)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, levelImage)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, topLeftImage)
    LAYOUT_PART(Engine::Label, levelText)

public:
    static constexpr QLatin1String COLLECTION_DEFAULT{"collection.default"};
    static constexpr QLatin1String LEVEL_DEFAULT{"level_default"};
    static constexpr QLatin1String LEVEL_UP_DEFAULT{"levelup_default"};
    static constexpr QLatin1String PAPERWORK_DEFAULT{"paperwork_default"};

    using Behaviour::Behaviour;
    void Setup(const VenueIconPayload& payload) final { SetupIcon(payload); }

protected:
    virtual void SetupIcon(const VenueIconPayload& payload);
    // `symbol` is empty for a category that the configuration does not know.
    virtual void showCategory(const VenueIconPayload& payload, const QString& symbol);

private:
    void showLevel(const VenueIconPayload& payload);
    void showDecoration(const VenueIconPayload& payload);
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
    void SetupIcon(const VenueIconPayload& payload) override;
    void showCategory(const VenueIconPayload& payload, const QString& symbol) override;

private:
    void SetShares(qint64 shares);
};

}  // namespace UI
