#include "dashboard/achievements/collection_popup.h"

#include "core/utils/lookup.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/text/amounts.h"

namespace UI::Popups {

int CollectionPopup::Identifier() const { return UI::PopupIdentifier::CollectionPopup; }

void CollectionPopup::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add([this] { Close(); });
}

void CollectionPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = payloadAs<Payload>(payload);
    if (!given)
        qCritical("Wrong payload format");
    else if (given->Collection && given->Config)
        SetUI(*given->Collection, *given->Config);
}

void CollectionPopup::SetUI(const Models::Collections::Collection& collection,
                            const Models::Configs::CollectionConfig& config)
{
    const auto written = [](std::optional<qint64> number) { return number ? QString::number(*number) : QString(); };
    const auto& current = collection.ProgressCurrent;
    const auto& next = collection.ProgressNextThreshold;
    collectionNameText->SetKey(Auxiliary::textKey(config.NameId));
    progressText->setText(next ? written(current) + u'/' + written(next) : written(current));
    nextLevelText->setText(current && next ? written(*next - *current) : QString());
    collectionBoostText->setText(u'+' + Amounts::withPercent(written(collection.RentBonusCurrent)));
    nextLevelBoostText->setText(u'+' + Amounts::withPercent(written(collection.RentBonusNext)));
    // The highest level has no next one to tell of.
    nextLevelText->parentObject()->setActive(next.has_value());
    nextLevelBoostText->parentObject()->setActive(collection.RentBonusNext.has_value());
    collectionTexture->LoadSprite(QStringLiteral("assets_collections"), config.NameId);
    collectionImage->LoadSprite(
        BundlesLoader::Bundles::Core::AssetType::sprite(QStringLiteral("assets_markers_collections"), config.NameId));
}

void CollectionPopup::onPointerClick(const Engine::PointerEvent& event)
{
    bool isInside = false;
    for (const Engine::Behaviour* part = event.over; part; part = part->parentObject())
        isInside = isInside || part == background;
    if (!isInside && QLineF(event.pressPosition, event.position).length() < 0.5)
        Close();
}

}  // namespace UI::Popups
