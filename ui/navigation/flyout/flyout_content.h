#pragma once
#include "engine/ui/input/button.h"
#include "game/navigation/identifiers.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"
#include "ui/navigation/flyout/flyout.h"

namespace UI {

// Base of the flyouts that list venues: two buttons open the sort and filter popups on the list. A subclass sets the
// options when its list opens, and then calls subscribeShimmeringButtons.
class FlyoutContent : public UI::Flyout, public UI::IFilterable, public UI::ISortable {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of flyouts with a list of venues")
    LAYOUT_PART(Engine::Button, sortingButton)
    LAYOUT_PART(Engine::Button, filteringButton)

public:
    using FilteringData = UI::FilteringData;
    using SortingOptionsData = UI::SortingOptionsData;

    using Flyout::Flyout;

    FilteringData* FilteringOptions() const override { return filteringOptions; }
    std::shared_ptr<SortingOptionsData> SortingOptions() const override { return sortingOptions; }
    virtual Game::PopupIdentifier SortingFlyoutIdentifier() const = 0;

    void OpenSortingPopup();
    void OpenFilteringFlyout();

protected:
    // Each button shines while its choice changes the list, until the flyout is hidden.
    void subscribeShimmeringButtons(Engine::Bag& disposables);

    void onEnabled() override;
    void onDisabled() override;

    FilteringData* filteringOptions = nullptr;
    std::shared_ptr<SortingOptionsData> sortingOptions;
};

}  // namespace UI
