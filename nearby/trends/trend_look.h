#pragma once
#include "core/balance/configs_service.h"
#include "game/map/venue_icon_payload.h"

#include <QColor>

// How a trend is shown, the same on the map, in the tabs and in the rows.
namespace UI::Trends::TrendLook {

// "15%" for 0.15.
QString percent(float trend);
// Both look into the game's balance, which may be missing.
std::optional<Models::Configs::CategoryConfig> category(const Services::BalanceConfig& config, qint32 categoryId);
std::optional<QColor> collectionColour(const Services::BalanceConfig& config, const QString& collectionId);
// Without level and decoration.
VenueIconPayload icon(const QString& collectionId, const QString& categoryNameId, std::optional<qint32> stars);
// With the stars of the category itself; none for a category without an icon.
std::optional<VenueIconPayload> categoryIcon(const QString& collectionId, const QString& categoryNameId);

}  // namespace UI::Trends::TrendLook
