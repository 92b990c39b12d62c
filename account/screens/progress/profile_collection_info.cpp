#include "account/screens/progress/profile_collection_info.h"

#include "core/utils/lookup.h"
#include "game/dashboard/collection_popup_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Profile {

void Elements::CollectionElement::Set(const Models::Collections::Collection& collection,
                                      const Models::Configs::CollectionConfig& config, bool showsThreshold)
{
    const auto written = [](std::optional<qint64> number) { return number ? QString::number(*number) : QString(); };
    QString amount = written(collection.ProgressCurrent);
    if (showsThreshold && collection.ProgressNextThreshold)
        amount += u'/' + written(collection.ProgressNextThreshold);
    collectionName->SetKey(Auxiliary::textKey(config.NameId));
    collectionAmount->setText(amount);
    boostRentAmount->setText(u'+' + Amounts::withPercent(written(collection.RentBonusCurrent)));
    collectionSprite->LoadSprite(BundlesLoader::Bundles::Core::AssetType::sprite(MARKERS_COMBINED_KEY, collection.ID));
    onClick.add([collection, config] {
        ScreensController::Instance()->EnqueuePopup(
            UI::PopupIdentifier::CollectionPopup, std::make_shared<Popups::CollectionPopupPayload>(collection, config));
    });
}

void ProfileCollectionInfo::SpawnCollections(const QList<Models::Collections::Collection>& collections,
                                             const Models::Configs::CollectionsConfig& config)
{
    Close();
    for (const Models::Collections::Collection& collection : collections) {
        if (collection.ProgressCurrent.value_or(0) <= 0)
            continue;
        auto* const tile = Engine::Scene::instance().copy<Elements::CollectionElement>(collectionElement, content);
        if (const auto entry =
                Auxiliary::firstWith(config.Id, &Models::Configs::CollectionConfig::NameId, collection.ID))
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

}  // namespace UI::Screens::Profile
