#pragma once
#include "game/map/venue_icon_payload.h"

// How a trend is shown, the same on the map, in the tabs and in the rows.
namespace Nearby::TrendLook {

// "15%" for 0.15.
QString percent(float trend);
// Without level and decoration.
Game::VenueIconPayload icon(const QString& collectionId, const QString& categoryNameId, std::optional<qint32> stars);
// With the stars of the category itself; none for a category without an icon.
std::optional<Game::VenueIconPayload> categoryIcon(const QString& collectionId, const QString& categoryNameId);

}  // namespace Nearby::TrendLook
