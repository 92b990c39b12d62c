#include "ui/navigation/flyout/flyout_content.h"

#include "ui/buttons/composite_selectable.h"
#include "ui/filters/filter_venues_popup.h"
#include "ui/filters/sort_venues_popup.h"
#include "ui/navigation/screens_controller.h"

using UI::Popups::SortingAndFiltering::FilterVenuesPopup;
using UI::Popups::SortingAndFiltering::SortVenuesPopup;

namespace UI::Flyout {
namespace {

Engine::Handler<bool> shimmerOf(const Engine::Button* button, const char* purpose)
{
    return [button, purpose](bool active) {
        auto* const shimmer = button->get<Buttons::Animations::Composite::IdleShimmerCompositeButton>();
        if (!shimmer)
            qWarning("Failed to trigger %s shimmering due to IdleShimmerCompositeButtonis null", purpose);
        else if (active)
            shimmer->Play();
        else
            shimmer->Stop();
    };
}

}  // namespace

void FlyoutContent::onEnabled()
{
    Flyout::onEnabled();
    sortingButton->onClick.add({this, &FlyoutContent::OpenSortingPopup});
    filteringButton->onClick.add({this, &FlyoutContent::OpenFilteringFlyout});
}

void FlyoutContent::onDisabled()
{
    Flyout::onDisabled();
    sortingButton->onClick.remove({this, &FlyoutContent::OpenSortingPopup});
    filteringButton->onClick.remove({this, &FlyoutContent::OpenFilteringFlyout});
}

void FlyoutContent::OpenSortingPopup()
{
    ScreensController::Instance()->EnqueuePopup(SortingFlyoutIdentifier(),
                                                std::make_shared<SortVenuesPopup::SortingPayload>(this));
}

void FlyoutContent::OpenFilteringFlyout()
{
    const bool isNearby = Identifier() == UI::FlyoutIdentifier::NearVenuesListFlyout;
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::FilterVenues,
                                                std::make_shared<FilterVenuesPopup::Payload>(isNearby, false, this));
}

void FlyoutContent::SubscribeShimmeringButtons(Engine::Bag& disposables)
{
    if (const FilteringData* const filter = FilteringOptions())
        disposables += filter->IsActiveFiltering().subscribe(shimmerOf(filteringButton, "filter")).untilHidden(this);
    if (const auto sorting = SortingOptions())
        disposables += sorting->IsActiveSorting().subscribe(shimmerOf(sortingButton, "sorting")).untilHidden(this);
}

}  // namespace UI::Flyout
