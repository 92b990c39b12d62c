/*
 * Shows a tile for each collection with progress, or a note when there are none. SpawnCollections
 * clears the old tiles, copies the template into content and lets CollectionElement::Set fill the
 * copy. A tap on a filled tile queues a popup with that collection and its config.
 */
#include "account/screens/progress/profile_collection_info.h"

#include "core/utils/lookup.h"
#include "game/dashboard/collection_popup_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Account {

void CollectionElement::Set(const Game::Collection& collection, const Core::CollectionConfig& config,
                            bool showsThreshold)
{
    // An absent number is written as empty text, not as 0.
    const auto written = [](std::optional<qint64> number) { return number ? QString::number(*number) : QString(); };
    QString amount = written(collection.ProgressCurrent);
    // With progress 3 and a next threshold of 5 this gives 3/5; without a threshold, or with
    // showsThreshold off, it stays 3.
    if (showsThreshold && collection.ProgressNextThreshold)
        amount += u'/' + written(collection.ProgressNextThreshold);
    collectionName->SetKey(Core::textKey(config.NameId));
    collectionAmount->setText(amount);
    boostRentAmount->setText(u'+' + UI::Amounts::withPercent(written(collection.RentBonusCurrent)));
    collectionSprite->LoadSprite(Core::AssetType::Sprite(MARKERS_COMBINED_KEY, collection.ID));
    // Both are captured by value, since the tap comes long after the caller's references may have
    // gone. Each call adds another handler, so Set is meant to run once per tile.
    onClick.add([collection, config] {
        UI::ScreensController::Instance()->EnqueuePopup(
            Game::PopupIdentifier::CollectionPopup, std::make_shared<Game::CollectionPopupPayload>(collection, config));
    });
}

void ProfileCollectionInfo::SpawnCollections(const QList<Game::Collection>& collections,
                                             const Core::CollectionsConfig& config)
{
    Close();
    for (const Game::Collection& collection : collections) {
        // Missing progress counts as 0, and such collections get no tile.
        if (collection.ProgressCurrent.value_or(0) <= 0)
            continue;
        auto* const tile = Engine::Scene::instance().copy<CollectionElement>(collectionElement, content);
        if (const auto entry = Core::firstWith(config.Id, &Core::CollectionConfig::NameId, collection.ID))
            tile->Set(collection, *entry, showsThresholds);
    }
    emptyNote->setActive(content->childObjects().empty());
}

void ProfileCollectionInfo::Close()
{
    emptyNote->setActive(false);
    for (Engine::Behaviour* tile : content->childObjects())
        tile->destroy();
}

}  // namespace Account
