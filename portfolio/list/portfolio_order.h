#pragma once
#include "game/portfolio/portfolio_view_model.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"

namespace Portfolio {

// What the filter lets through: paperwork first, then constructions, then special venues, then the others. The sort
// rule holds within the last two groups.
std::vector<Game::PropertyPtr> listedProperties(const std::vector<Game::PropertyPtr>& properties,
                                                const UI::FilteringData& filter, const UI::SortingOptionsData& sorting);

}  // namespace Portfolio
