/*
 * Connects the two buttons of a venue list with the sort and filter choices. The handlers live
 * from onEnabled() to onDisabled(), while the shimmer subscriptions go into the caller's bag and
 * depend on the options set at that moment.
 */
#include "ui/navigation/flyout/flyout_content.h"

#include "game/navigation/flyout_identifiers.h"
#include "ui/filters/list_choices.h"

namespace UI {

void FlyoutContent::onEnabled()
{
    Flyout::onEnabled();
    sortingButton->onClick.add({this, &FlyoutContent::OpenSortingPopup});
    filteringButton->onClick.add({this, &FlyoutContent::OpenFilteringFlyout});
}

void FlyoutContent::onDisabled()
{
    Flyout::onDisabled();
    // Takes the same object and method as the add; a handler left behind would open the popup
    // twice after the next enabling.
    sortingButton->onClick.remove({this, &FlyoutContent::OpenSortingPopup});
    filteringButton->onClick.remove({this, &FlyoutContent::OpenFilteringFlyout});
}

void FlyoutContent::OpenSortingPopup() { ListChoices::openSorting(SortingFlyoutIdentifier(), this); }

void FlyoutContent::OpenFilteringFlyout()
{
    // The flag is true for the list of near venues alone.
    ListChoices::openFiltering(Identifier() == Game::FlyoutIdentifier::NearVenuesListFlyout, this);
}

void FlyoutContent::subscribeShimmeringButtons(Engine::Bag& disposables)
{
    // Without options there is nothing to watch, and the button is left as it is.
    if (const FilteringData* const filter = FilteringOptions())
        disposables +=
            filter->IsActiveFiltering().subscribe(ListChoices::shimmerOf(filteringButton, "filter")).untilHidden(this);
    if (const auto sorting = SortingOptions())
        disposables +=
            sorting->IsActiveSorting().subscribe(ListChoices::shimmerOf(sortingButton, "sorting")).untilHidden(this);
}

}  // namespace UI
