#pragma once
#include "game/nearby/venue_reactive_model.h"
#include "game/property/purchase_context.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"
#include "ui/lists/pool/custom_object_pool_d.h"

// Which rows the nearby and lands lists show, in which order, and where.
namespace Nearby::VenueRows {

using Rows = Game::NearVenuesViewModel::Rows;

inline constexpr double POOL_LIST_ELEMENT_SPACING = 5;

// A row without share figures doesn't count as sold; nothing is locked while the player's level is unknown.
Rows getFilteredProperties(const Rows& rows, const UI::FilteringData& filter, std::optional<qint32> playerLevel);
// Those with a level lock come last.
Rows sortProperties(const Rows& rows, const UI::SortingOptionsData& sorting);
// Premium land, cities and countries.
Rows lands(const Rows& rows);

// From one row to the next.
double pitch(const Engine::Template& rowTemplate);
// The template holds a VenueItemToBuy.
void show(UI::CustomObjectPoolD& list, const Engine::Template& rowTemplate, const Rows& rows,
          Game::PurchaseContext context);

}  // namespace Nearby::VenueRows
