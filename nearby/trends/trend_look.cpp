#include "nearby/trends/trend_look.h"

#include "core/config/artwork/venue_icons_config.h"
#include "engine/ui/look/colours.h"
#include "ui/text/amounts.h"

namespace UI::Trends::TrendLook {

QString percent(float trend) { return Amounts::percent(trend * 100); }

std::optional<Models::Configs::CategoryConfig> category(const Services::BalanceConfig& config, qint32 categoryId)
{
    if (!config || !config->Categories)
        return std::nullopt;
    const auto& all = config->Categories->Id;
    const auto found = std::ranges::find(all, categoryId, &Models::Configs::CategoryConfig::ID);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

std::optional<QColor> collectionColour(const Services::BalanceConfig& config, const QString& collectionId)
{
    if (!config || !config->Collections)
        return std::nullopt;
    const auto& all = config->Collections->Id;
    const auto found = std::ranges::find(all, collectionId, &Models::Configs::CollectionConfig::NameId);
    QColor colour;
    return found != all.end() && Engine::Colours::parse(found->Colour, colour) ? std::optional(colour) : std::nullopt;
}

VenueIconPayload icon(const QString& collectionId, const QString& categoryNameId, std::optional<qint32> stars)
{
    using Skip = VenueIconPayload::SkippableElements;
    return {.CollectionID = collectionId,
            .CategoryID = categoryNameId,
            .Valuation = stars,
            .SkipElements = Skip::Level | Skip::TopLeft};
}

std::optional<VenueIconPayload> categoryIcon(const QString& collectionId, const QString& categoryNameId)
{
    const auto entry = Config::VenueIconsConfig::GetCategoryIcon(categoryNameId);
    return entry ? std::optional(icon(collectionId, categoryNameId, entry->Stars)) : std::nullopt;
}

}  // namespace UI::Trends::TrendLook
