/*
 * Fills a card once from the payload it is opened with: the name, the progress, what is missing to
 * the next level, and the bonuses. A payload of the wrong type is logged, and one without its
 * collection or config leaves the texts as they are. The close button and a tap outside the card
 * both end in Close.
 */
#include "dashboard/achievements/collection_popup.h"

#include "core/utils/lookup.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/text/amounts.h"

namespace Dashboard {

int CollectionPopup::Identifier() const { return Game::PopupIdentifier::CollectionPopup; }

void CollectionPopup::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add([this] { Close(); });
}

void CollectionPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<Payload>(payload);
    if (!given)
        Engine::Log::error("Wrong payload format");
    else if (given->Collection && given->Config)
        setUI(*given->Collection, *given->Config);
}

void CollectionPopup::setUI(const Game::Collection& collection, const Core::CollectionConfig& config)
{
    // A number that is missing becomes an empty text, not a 0.
    const auto written = [](std::optional<qint64> number) { return number ? QString::number(*number) : QString(); };
    const auto& current = collection.ProgressCurrent;
    const auto& next = collection.ProgressNextThreshold;
    collectionNameText->SetKey(Core::textKey(config.NameId));
    // With 30 reached and a threshold of 50 this reads "30/50", and the next text gives the 20
    // still missing; without a threshold it reads "30".
    progressText->setText(next ? written(current) + u'/' + written(next) : written(current));
    nextLevelText->setText(current && next ? written(*next - *current) : QString());
    collectionBoostText->setText(u'+' + UI::Amounts::withPercent(written(collection.RentBonusCurrent)));
    nextLevelBoostText->setText(u'+' + UI::Amounts::withPercent(written(collection.RentBonusNext)));
    // The highest level has no next one to tell of.
    nextLevelText->parentObject()->setActive(next.has_value());
    nextLevelBoostText->parentObject()->setActive(collection.RentBonusNext.has_value());
    collectionTexture->LoadSprite(QStringLiteral("assets_collections"), config.NameId);
    collectionImage->LoadSprite(Core::AssetType::Sprite(QStringLiteral("assets_markers_collections"), config.NameId));
}

void CollectionPopup::onPointerClick(const Engine::PointerEvent& event)
{
    bool isInside = false;
    // The touched part may lie deep inside the card, so its parents are searched for the card as
    // well.
    for (const Engine::Behaviour* part = event.over; part; part = part->parentObject())
        isInside = isInside || part == background;
    // Press and release must be less than half a unit apart: a drag that ends beside the card does
    // not close it.
    if (!isInside && QLineF(event.pressPosition, event.position).length() < 0.5)
        Close();
}

}  // namespace Dashboard
