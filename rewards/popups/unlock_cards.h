#pragma once

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"

// What a new level brings.
namespace Rewards {

// Coins, or a feature.
class UnlockCardWithInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, runtimeTexture)
    LAYOUT_PART(UI::TranslatableText, translatableTM)
public:
    using Behaviour::Behaviour;

    void SetCoins(qint64 coins, const QString& spriteName);
    void SetContent(const QString& textKey, const QString& spriteName);

private:
    void load(const QString& spriteName);
};

// A category of venues that can be bought from now on.
class UnlockCategoryCard : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, background)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::TranslatableText, categoryName)
public:
    struct Payload {
        QString CollectionID;
        QString CategoryNameID;
        std::optional<qint32> Valuation;
    };

    using Behaviour::Behaviour;

    void Set(const Payload& payload);
};

}  // namespace Rewards
