#pragma once
#include "game/portfolio/portfolio_view_model.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"

namespace UI::Screens::Portfolio {

// What the filter lets through: paperwork first, then constructions, then special venues, then the others. The sort
// rule holds within the last two groups.
std::vector<Model::PropertyPtr> listedProperties(const std::vector<Model::PropertyPtr>& properties,
                                                 const UI::Popups::SortingAndFiltering::FilteringData& filter,
                                                 const UI::Popups::SortingAndFiltering::SortingOptionsData& sorting);

}  // namespace UI::Screens::Portfolio
