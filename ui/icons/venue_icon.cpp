#include "ui/icons/venue_icon.h"

#include "core/config/artwork/venue_icons_config.h"
#include "engine/text/logging.h"
#include "engine/ui/look/colours.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

using Engine::Log;

namespace UI {

using namespace IconLayers;
using Skip = VenueIconPayload::SkippableElements;

void VenueIcon::SetupIcon(const VenueIconPayload& payload)
{
    show(collectionImage, payload.shows(Skip::Collection), COMBINED_SPRITE_ATLAS_NAME,
         {payload.CollectionID, COLLECTION_DEFAULT});
    const auto icon = Config::VenueIconsConfig::GetCategoryIcon(payload.CategoryID);
    showCategory(payload, icon ? icon->Name : QString());
    show(starsImage, payload.shows(Skip::Stars) && payload.Valuation, COMBINED_SPRITE_ATLAS_NAME,
         {QStringLiteral("stars_%1").arg(payload.Valuation.value_or(0))});
    showLevel(payload);
    showDecoration(payload);
}

void VenueIcon::showCategory(const VenueIconPayload& payload, const QString& symbol)
{
    show(categoryImage, payload.shows(Skip::Category), CATEGORIES_SPRITE_ATLAS_NAME, {symbol, CATEGORY_DEFAULT});
}

void VenueIcon::showLevel(const VenueIconPayload& payload)
{
    const bool hasLevel = payload.Level >= 1;
    show(levelImage, payload.shows(Skip::Level), COMBINED_SPRITE_ATLAS_NAME,
         {hasLevel ? QStringLiteral("levels_") + payload.CollectionID : QString(), LEVEL_DEFAULT});
    levelText->setText(hasLevel ? QString::number(payload.Level) : QString());
    levelText->setActive(payload.shows(Skip::Level));
}

void VenueIcon::showDecoration(const VenueIconPayload& payload)
{
    using Decoration = VenueIconPayload::Decoration;
    QStringList names;
    switch (payload.TopLeft) {
    case Decoration::Paperwork:
        names = {QStringLiteral("paperwork_") + payload.CollectionID, PAPERWORK_DEFAULT};
        break;
    case Decoration::Levelup:
        names = {QStringLiteral("levelup_") + payload.CollectionID, LEVEL_UP_DEFAULT};
        break;
    case Decoration::Trend:
        names = {QStringLiteral("trend_1")};
        break;
    case Decoration::None:
        break;
    }
    show(topLeftImage, payload.shows(Skip::TopLeft), COMBINED_SPRITE_ATLAS_NAME, names);
}

void VenueIconSpriteRenderer::SetupIcon(const VenueIconPayload& payload)
{
    VenueIcon::SetupIcon(payload);
    if (payload.shows(Skip::Stars) && !starsImage->object()->isActive())
        Log::error(QStringLiteral("Failed to show stars due for category: ") + payload.CategoryID);
    const bool counted = payload.shows(Skip::NoSharesLabel);
    noSharesLabel->setActive(counted && payload.Shares < 1);
    sharesText->setActive(counted);
    if (sharesTag)
        sharesTag->setActive(counted);
    if (counted)
        SetShares(payload.Shares);
}

void VenueIconSpriteRenderer::showCategory(const VenueIconPayload& payload, const QString& symbol)
{
    if (!symbol.isEmpty()) {
        VenueIcon::showCategory(payload, symbol);
        return;
    }
    Log::error(QStringLiteral("Failed to show Venue icon due to missed icon for category: ") + payload.CategoryID);
    if (!show(categoryImage, true, CATEGORIES_SPRITE_ATLAS_NAME, {CATEGORY_DEFAULT}))
        Log::info(QStringLiteral("Default not found"));
}

void VenueIconSpriteRenderer::SetShares(qint64 shares)
{
    using Config::UI::TextColorStyle;
    const TextColorStyle style = shares >= 1 ? TextColorStyle::Primary : TextColorStyle::Negative;
    const auto colour = Styles::UILayoutProvider::Current().GetTextColor(style).value_or(Config::UI::FontColor());
    sharesText->setText(QStringLiteral("<color=#%1>%2</color>").arg(Engine::Colours::toHex(colour.Value)).arg(shares));
}

}  // namespace UI
