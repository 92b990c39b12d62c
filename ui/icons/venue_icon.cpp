/*
 * Dresses the ordinary venue icon layer by layer: collection, category, stars, level and the top
 * left decoration. Each step offers show() a name made from the payload, mostly with a default
 * behind it, and a layer without a loadable sprite is hidden. The map variant runs the same setup,
 * replaces the category step through the virtual showCategory() to log unknown categories, and
 * then adds the share count.
 */
#include "ui/icons/venue_icon.h"

#include "core/config/artwork/venue_icons_config.h"
#include "engine/text/logging.h"
#include "engine/ui/look/colours.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

using Engine::Log;

namespace UI {

using namespace IconLayers;
using Skip = Game::VenueIconPayload::SkippableElements;

void VenueIcon::setupIcon(const Game::VenueIconPayload& payload)
{
    show(collectionImage, payload.Shows(Skip::Collection), COMBINED_SPRITE_ATLAS_NAME,
         {payload.CollectionID, COLLECTION_DEFAULT});
    const auto icon = Core::VenueIconsConfig::GetCategoryIcon(payload.CategoryNameID);
    // Virtual, so the map icon handles an empty symbol in its own way; here the empty name just
    // gives way to CATEGORY_DEFAULT.
    showCategory(payload, icon ? icon->Name : QString());
    // A valuation of 3 gives "stars_3". The 0 only fills the name when there is no valuation, and
    // then the layer is not wanted and nothing is loaded.
    show(starsImage, payload.Shows(Skip::Stars) && payload.Valuation, COMBINED_SPRITE_ATLAS_NAME,
         {QStringLiteral("stars_%1").arg(payload.Valuation.value_or(0))});
    showLevel(payload);
    showDecoration(payload);
}

void VenueIcon::showCategory(const Game::VenueIconPayload& payload, const QString& symbol)
{
    show(categoryImage, payload.Shows(Skip::Category), CATEGORIES_SPRITE_ATLAS_NAME, {symbol, CATEGORY_DEFAULT});
}

void VenueIcon::showLevel(const Game::VenueIconPayload& payload)
{
    // Below level 1 the empty name selects LEVEL_DEFAULT and the text is blank, though the label
    // itself stays active.
    const bool hasLevel = payload.Level >= 1;
    show(levelImage, payload.Shows(Skip::Level), COMBINED_SPRITE_ATLAS_NAME,
         {hasLevel ? QStringLiteral("levels_") + payload.CollectionID : QString(), LEVEL_DEFAULT});
    levelText->setText(hasLevel ? QString::number(payload.Level) : QString());
    levelText->setActive(payload.Shows(Skip::Level));
}

void VenueIcon::showDecoration(const Game::VenueIconPayload& payload)
{
    using Decoration = Game::VenueIconPayload::Decoration;
    QStringList names;
    switch (payload.TopLeft) {
    case Decoration::Paperwork:
        names = {QStringLiteral("paperwork_") + payload.CollectionID, PAPERWORK_DEFAULT};
        break;
    case Decoration::Levelup:
        names = {QStringLiteral("levelup_") + payload.CollectionID, LEVEL_UP_DEFAULT};
        break;
    case Decoration::Trend:
        // The only decoration without a fallback: if this sprite does not load, the corner stays
        // empty.
        names = {QStringLiteral("trend_1")};
        break;
    case Decoration::None:
        break;
    }
    // Decoration::None arrives with an empty list, which hides the layer and so clears the
    // decoration of an earlier payload.
    show(topLeftImage, payload.Shows(Skip::TopLeft), COMBINED_SPRITE_ATLAS_NAME, names);
}

void VenueIconSpriteRenderer::setupIcon(const Game::VenueIconPayload& payload)
{
    // Has to run first, because the check below reads the active state that show() gives the stars
    // layer.
    VenueIcon::setupIcon(payload);
    if (payload.Shows(Skip::Stars) && !starsImage->object()->isActive())
        Log::error(QStringLiteral("Failed to show stars due for category: ") + payload.CategoryNameID);
    const bool counted = payload.Shows(Skip::NoSharesLabel);
    noSharesLabel->setActive(counted && payload.Shares < 1);
    sharesText->setActive(counted);
    // The tag is an optional part, so a layout may come without it.
    if (sharesTag)
        sharesTag->setActive(counted);
    if (counted)
        setShares(payload.Shares);
}

void VenueIconSpriteRenderer::showCategory(const Game::VenueIconPayload& payload, const QString& symbol)
{
    // A known category takes the common path; only an empty symbol is logged and drawn with the
    // default.
    if (!symbol.isEmpty()) {
        VenueIcon::showCategory(payload, symbol);
        return;
    }
    Log::error(QStringLiteral("Failed to show Venue icon due to missed icon for category: ") + payload.CategoryNameID);
    if (!show(categoryImage, true, CATEGORIES_SPRITE_ATLAS_NAME, {CATEGORY_DEFAULT}))
        Log::info("Default not found");
}

void VenueIconSpriteRenderer::setShares(qint64 shares)
{
    using Core::TextColorStyle;
    // 0 shares takes the Negative style, 1 and above Primary.
    const TextColorStyle style = shares >= 1 ? TextColorStyle::Primary : TextColorStyle::Negative;
    // A style without a colour in the current layout falls back to a default FontColor.
    const auto colour = UILayoutProvider::Current().GetTextColor(style).value_or(FontColor());
    sharesText->setText(QStringLiteral("<color=#%1>%2</color>").arg(Engine::Colours::toHex(colour.Value)).arg(shares));
}

}  // namespace UI
