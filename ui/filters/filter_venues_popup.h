#pragma once
#include "engine/ui/input/button.h"
#include "ui/filters/filter_button.h"
#include "ui/filters/filtering_data.h"
#include "ui/navigation/popup/popup.h"

namespace Core {
struct Config;
}

namespace UI {

// Edits the filters of one or more lists at once. The filters change with every tap; the lists hear of it when the
// popup closes, and only when something is different then.
//
//     EnqueuePopup(PopupIdentifier::FilterVenues, std::make_shared<FilterVenuesPopup::Payload>(true, false, this))
class FilterVenuesPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, filtersSection)
    LAYOUT_PART(Engine::Behaviour, veenuesFiltersSection)  // in the one above; sic
    LAYOUT_PART(Engine::Toggle, showLockedVenuesToggle)
    LAYOUT_PART(Engine::Toggle, showSoldVenuesToggle)
    LAYOUT_PART(Engine::Toggle, showNearbyVenuesToggle)
    LAYOUT_PART(Engine::Toggle, showPortfolioVenuesToggle)
    LAYOUT_PART(Engine::Behaviour, filterCategoryButtonsContainer)
    LAYOUT_TEMPLATE(filterButton)                                                            // with a FilterButton
    Q_PROPERTY(QQmlListProperty<Engine::Toggle> tierButtons READ tierButtonsProperty FINAL)  // from tier 1 on
    LAYOUT_PART(Engine::Button, clearFiltersButton)
    LAYOUT_PART(Engine::Button, closeFiltersButton)

public:
    static constexpr int VALUATION_TIERS_AMOUNT = 5;
    static constexpr const char* FILTER_BLOCK_KEY = "filter_block_key";

    struct Payload : Game::IPopupPayload {
        // The lists may be gone when the popup's turn comes; their filters stay.
        Payload(bool shouldDisplayFilters, bool shouldDisplayVenuesFiltersScetion,
                const std::vector<const IFilterable*>& filterableContents);
        Payload(bool shouldDisplayFilters, bool shouldDisplayVenuesFiltersScetion, const IFilterable* filterableContent)
            : Payload(shouldDisplayFilters, shouldDisplayVenuesFiltersScetion, std::vector{filterableContent})
        {
        }
        std::vector<FilteringData*> FilterableContents;
        bool ShouldDisplayVenuesFiltersSection = false;
        bool ShouldDisplayFilters = false;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    void Close() override;

    void ShowLockedVenues(bool show);
    void ShowSoldVenues(bool show);
    // At least one of these two kinds stays visible.
    void ShowNearbyVenues(bool show);
    void ShowPortfolioVenues(bool show);
    void FilterByCategory(const QString& collectionId, bool on);
    void FilterByValuationTier(int tier, bool on);
    void ClearFilters();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void init(const Payload& payload);
    void showCollections(const Core::Config& config);
    void setFilterAccordingToSavedState();
    void keepOneKind(Engine::Toggle* other);
    void close() { Close(); }
    QQmlListProperty<Engine::Toggle> tierButtonsProperty() { return {this, &tierButtons}; }

    QList<Engine::Toggle*> tierButtons;
    std::vector<Engine::Ref<FilterButton>> spawnedFilterCollectionToggles;
    std::vector<FilteringData*> filterableContents;
};

}  // namespace UI
