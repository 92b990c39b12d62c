/*
 * Turns the figures and ids of a trend into what the widgets show: a percentage text and the
 * payload of a venue icon.
 */
#include "nearby/trends/trend_look.h"

#include "core/config/artwork/venue_icons_config.h"
#include "ui/text/amounts.h"

namespace Nearby::TrendLook {

QString percent(float trend) { return UI::Amounts::percent(trend * 100); }

Game::VenueIconPayload icon(const QString& collectionId, const QString& categoryNameId, std::optional<qint32> stars)
{
    using Skip = Game::VenueIconPayload::SkippableElements;
    return {.CollectionID = collectionId,
            .CategoryNameID = categoryNameId,
            .Valuation = stars,
            .SkipElements = Skip::Level | Skip::TopLeft};
}

std::optional<Game::VenueIconPayload> categoryIcon(const QString& collectionId, const QString& categoryNameId)
{
    // The stars come from the configured entry here, while a list row passes the valuation level
    // of its own venue to icon.
    const auto entry = Core::VenueIconsConfig::GetCategoryIcon(categoryNameId);
    return entry ? std::optional(icon(collectionId, categoryNameId, entry->Stars)) : std::nullopt;
}

}  // namespace Nearby::TrendLook
