/*
 * Fills the tutorial's views with figures from the story's configuration and from their own
 * constants. The top bar and the venue view do so when created, the map marker when enabled, and
 * each calls its base class first.
 */
#include "tutorial/demo/mock_widgets.h"

#include "core/config/tutorial/tutorial_config.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace Tutorial {

using Story = Core::TutorialConfig::OfflineTutorialModel;

void TutorialTopBar::onCreated()
{
    Behaviour::onCreated();
    // The starting amount comes from the cashAmount property.
    UpdatedCash(cashAmount);
    johnLevel->setText(QString::number(Story::JOHN_LVL));
}

void TutorialNearbyVenueView::onCreated()
{
    Behaviour::onCreated();
    propertyName->setText(Story::PROPERTY_NAME);
    propertyAdress->setText(Story::PROPERTY_ADDRESS);
    sharesPrice->setText(UI::Amounts::shortCash(SHARE_PRICE));
    sharesAmount->setText(UI::Amounts::shares(AVAILABLE_SHARES));
    // The function appends the number of shares to the text it is handed, so the text for the key
    // need not hold it.
    sharesToBuy->SetKey(BUY_KEY, [](const QString& text) { return text + UI::Amounts::shares(SHARES_TO_BUY); });
}

void TutorialMapMarker::onEnabled()
{
    Behaviour::onEnabled();
    using UI::IconLayers::show;
    show(collectionImage, true, Story::SPRITE_ATLAS_NAME, {Story::COLLECTION_ID});
    show(categoryImage, true, Story::CATEGORIES_SPRITE_ATLAS_NAME, {Story::NAME_ID});
    // The sprite's name carries the level: 3 would give stars_3.
    show(starsImage, true, Story::SPRITE_ATLAS_NAME, {QStringLiteral("stars_%1").arg(Story::VALUATION_LEVEL)});
    show(levelImage, true, Story::SPRITE_ATLAS_NAME, {QStringLiteral("levels_") + Story::COLLECTION_ID});
    levelText->setText(QString::number(Story::PROPERTY_LEVEL));
}

}  // namespace Tutorial
