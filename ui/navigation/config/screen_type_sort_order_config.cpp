/*
 * Reports an overlay range whose highest order is below its lowest; equal ends pass.
 */
#include "ui/navigation/config/screen_type_sort_order_config.h"

namespace UI {

void ScreenTypeSortOrderConfig::Check() const
{
    if (overlaySortOrders.MaxSortOrder < overlaySortOrders.MinSortOrder)
        report(QStringLiteral("the highest order of overlays is below the lowest"));
}

}  // namespace UI
