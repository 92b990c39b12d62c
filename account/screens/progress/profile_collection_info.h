#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/balance/balance_config.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "game/account/venue_collection.h"
#include "ui/loading/loading_indicator.h"
#include "ui/locale/translatable_text.h"

namespace Account {

// A collection with its progress and its bonus on rent. A tap tells more.
class CollectionElement : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, collectionSprite)
    LAYOUT_PART(UI::TranslatableText, collectionName)
    LAYOUT_PART(UI::ExtendedText, collectionAmount)
    LAYOUT_PART(UI::ExtendedText, boostRentAmount)

public:
    static constexpr QLatin1String MARKERS_COMBINED_KEY{"assets_markers_combined"};

    using Button::Button;

    void Set(const Game::Collection& collection, const Core::CollectionConfig& config, bool showsThreshold);
};

// The collections that a player has begun. Its layout is CollectionsCard.
class ProfileCollectionInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, content)
    LAYOUT_PART(Engine::Behaviour, emptyNote)
    LAYOUT_PART(UI::ListLoadingIndicator, loader)
    LAYOUT_TEMPLATE(collectionElement)
    Q_PROPERTY(bool showsThresholds MEMBER showsThresholds FINAL)  // of the next levels; not for other players

public:
    using Behaviour::Behaviour;

    void SpawnCollections(const QList<Game::Collection>& collections, const Core::CollectionsConfig& config);
    void Close();

private:
    bool showsThresholds = true;
};

}  // namespace Account
