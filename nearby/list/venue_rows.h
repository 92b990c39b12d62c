#pragma once
#include "game/nearby/venue_reactive_model.h"
#include "game/property/purchase_context.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"
#include "ui/lists/pool/custom_object_pool_d.h"

// Which rows the nearby and lands lists show, in which order, and where.
namespace UI::Flyout::VenueRows {

using Rows = NearVenuesViewModel::Rows;

inline constexpr double POOL_LIST_ELEMENT_SPACING = 5;

// A row without share figures counts as sold; nothing is locked while the player's level is unknown.
Rows GetFilteredProperties(const Rows& rows, const Popups::SortingAndFiltering::FilteringData& filter,
                           std::optional<qint32> playerLevel);
// Those with a level lock come last.
Rows SortProperties(const Rows& rows, const Popups::SortingAndFiltering::SortingOptionsData& sorting);
// Premium land, cities and countries.
Rows lands(const Rows& rows);

// From one row to the next.
double pitch(const Engine::Template& rowTemplate);
// The template holds a VenueItemToBuy.
void show(ObjectPool::Dynamic::CustomObjectPoolD& list, const Engine::Template& rowTemplate, const Rows& rows,
          New::Property::PurchaseContext context);

}  // namespace UI::Flyout::VenueRows
