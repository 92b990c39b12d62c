/*
 * Turns taps on toggles into changes of the filters named in the payload. The popup keeps plain
 * pointers to these filters; init() shows the state of the first one and then attaches the
 * listeners, so that from there on each tap is written to all of them. Collection buttons are made
 * anew with every configuration that arrives. The lists are not called while the player edits:
 * Close() asks each filter to compare itself with what is saved and to confirm the difference.
 */
#include "ui/filters/filter_venues_popup.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/notices.h"

namespace UI {

FilterVenuesPopup::Payload::Payload(bool shouldDisplayFilters, bool shouldDisplayVenuesFiltersScetion,
                                    const std::vector<const IFilterable*>& contents)
    : ShouldDisplayVenuesFiltersSection(shouldDisplayVenuesFiltersScetion), ShouldDisplayFilters(shouldDisplayFilters)
{
    // Null lists and lists without a filter are skipped, so the other methods can use the stored
    // pointers unchecked.
    for (const IFilterable* content : contents) {
        if (FilteringData* const filter = content ? content->FilteringOptions() : nullptr)
            FilterableContents.push_back(filter);
    }
}

int FilterVenuesPopup::Identifier() const { return Game::PopupIdentifier::FilterVenues; }

void FilterVenuesPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<Payload>(payload);
    if (!given) {
        Engine::Log::error("Failed to instantiate FilterVenuesPopup due to payload is null");
        // No filter has been taken over yet, so Close() confirms nothing here.
        return Close();
    }
    init(*given);
}

void FilterVenuesPopup::init(const Payload& payload)
{
    filterableContents = payload.FilterableContents;
    // Without a game session there are no collection buttons; the toggles and tiers work all the
    // same.
    auto* const configs = Core::GameSession::Game ? service<Core::IConfigsService>() : nullptr;
    if (configs) {
        configs->GetConfigs(CTS().token());
        configs->Configs()
            .subscribe([this](const Core::BalanceConfig& config) {
                if (config)
                    showCollections(*config);
            })
            .untilHidden(this);
    }
    setFilterAccordingToSavedState();
    // Follows AreActiveFilters(): the button appears with the first chosen tier or collection and
    // goes with the last. The four show flags do not count.
    for (const FilteringData* filter : filterableContents)
        filter->IsActiveFiltering().subscribe([this](bool on) { clearFiltersButton->setActive(on); }).untilHidden(this);

    filtersSection->setActive(payload.ShouldDisplayFilters);
    if (payload.ShouldDisplayFilters) {
        veenuesFiltersSection->setActive(payload.ShouldDisplayVenuesFiltersSection);
        if (payload.ShouldDisplayVenuesFiltersSection) {
            // Attached only after the saved state is set, or setting these toggles would already
            // write into the filters.
            showPortfolioVenuesToggle->onValueChanged.add({this, &FilterVenuesPopup::ShowPortfolioVenues});
            showNearbyVenuesToggle->onValueChanged.add({this, &FilterVenuesPopup::ShowNearbyVenues});
        }
        showSoldVenuesToggle->onValueChanged.add({this, &FilterVenuesPopup::ShowSoldVenues});
        showLockedVenuesToggle->onValueChanged.add({this, &FilterVenuesPopup::ShowLockedVenues});
    }
    for (int i = 0; i < tierButtons.size(); ++i) {
        // Cleared first, so that a button reports once per tap even if init() runs again.
        tierButtons[i]->onValueChanged.removeAll();
        tierButtons[i]->onValueChanged.add({[this, i](bool on) { FilterByValuationTier(i + 1, on); }});
    }
}

void FilterVenuesPopup::showCollections(const Core::Config& config)
{
    for (const auto& button : spawnedFilterCollectionToggles) {
        if (button)
            button->object()->destroy();
    }
    // Emptied before the check below: a configuration without collections leaves no buttons and no
    // stale references.
    spawnedFilterCollectionToggles.clear();
    if (!config.Collections)
        return;
    for (const Core::CollectionConfig& collection : config.Collections->Id) {
        FilterButton* button = nullptr;
        // The code below relies on the callback having run when copy() returns; button stays null
        // if the copy holds no FilterButton.
        Engine::Scene::instance().copy(filterButton, filterCategoryButtonsContainer, Engine::Scene::As::LastChild,
                                       [&](Engine::Behaviour* made) {
                                           button = made->getBelow<FilterButton>();
                                           if (button)
                                               button->Init(collection.NameId);
                                       });
        if (!button)
            continue;
        // Before anybody listens: a new configuration keeps what was chosen.
        button->SetOn(!filterableContents.empty()
                      && filterableContents.front()->FilterCollection.contains(collection.NameId));
        // The id is captured by value because the button outlives this loop and may outlive the
        // configuration.
        button->OnValueChanged().add({[this, id = collection.NameId](bool on) { FilterByCategory(id, on); }});
        spawnedFilterCollectionToggles.push_back(button);
    }
}

// With several filters the first one speaks for all; the others keep their own values until a tap
// changes them.
void FilterVenuesPopup::setFilterAccordingToSavedState()
{
    if (filterableContents.empty())
        return ClearFilters();
    // A copy, because collection buttons may have listeners by now, and setting them can change
    // the filter while it is being read.
    const FilterValues saved = *filterableContents.front();
    showSoldVenuesToggle->setChecked(saved.ShowSoldVenues);
    showLockedVenuesToggle->setChecked(saved.ShowLockedVenues);
    showPortfolioVenuesToggle->setChecked(saved.ShowPortfolioVenues);
    showNearbyVenuesToggle->setChecked(saved.ShowNearbyVenues);
    for (const auto& button : spawnedFilterCollectionToggles)
        button->SetOn(saved.FilterCollection.contains(button->CollectionName));
    // Tiers count from 1, buttons from 0: a saved tier 3 checks tierButtons[2].
    for (int i = 0; i < tierButtons.size(); ++i)
        tierButtons[i]->setChecked(saved.FilterValuationTier.contains(i + 1));
}

// Works mostly through the toggles: their listeners pass each change on to the filters. Only the
// collections are also cleared directly.
void FilterVenuesPopup::ClearFilters()
{
    showSoldVenuesToggle->setChecked(false);
    showLockedVenuesToggle->setChecked(false);
    showNearbyVenuesToggle->setChecked(true);
    showPortfolioVenuesToggle->setChecked(true);
    for (const auto& button : spawnedFilterCollectionToggles) {
        if (button)
            button->SetOn(false);
    }
    // as_const keeps the loop from detaching the Qt list, which would copy it if it were shared.
    for (Engine::Toggle* tier : std::as_const(tierButtons))
        tier->setChecked(false);
    // Those without a button, too: their collections are gone.
    for (FilteringData* filter : filterableContents) {
        filter->FilterCollection.clear();
        // clear() bypasses SwitchCategory(), which would have published the new state, so it is
        // published here.
        filter->HandleActiveFiltering();
    }
}

void FilterVenuesPopup::ShowLockedVenues(bool show)
{
    for (FilteringData* filter : filterableContents)
        filter->SwitchShowLockedVenues(show);
}

void FilterVenuesPopup::ShowSoldVenues(bool show)
{
    for (FilteringData* filter : filterableContents)
        filter->SwitchShowSoldVenues(show);
}

void FilterVenuesPopup::ShowNearbyVenues(bool show)
{
    // Checked before the filters change. If only nearby was on and is switched off, keepOneKind()
    // turns portfolio on, whose listener writes true to the filters; then nearby becomes false. So
    // the filters do not pass through a state with both off.
    if (!show)
        keepOneKind(showPortfolioVenuesToggle);
    for (FilteringData* filter : filterableContents)
        filter->SwitchShowNearbyVenues(show);
}

void FilterVenuesPopup::ShowPortfolioVenues(bool show)
{
    if (!show)
        keepOneKind(showNearbyVenuesToggle);
    for (FilteringData* filter : filterableContents)
        filter->SwitchShowPortfolioVenues(show);
}

void FilterVenuesPopup::keepOneKind(Engine::Toggle* other)
{
    // Expects the tapped toggle to be unchecked already; one that is still on means there is
    // nothing to do.
    if (showNearbyVenuesToggle->isChecked() || showPortfolioVenuesToggle->isChecked())
        return;
    // Raises the other toggle's own listener, which updates the filters. That call has show ==
    // true and so does not come back here.
    other->setChecked(true);
    showToastOfKey(QLatin1String(FILTER_BLOCK_KEY));
}

void FilterVenuesPopup::FilterByCategory(const QString& collectionId, bool on)
{
    for (FilteringData* filter : filterableContents)
        filter->SwitchCategory(collectionId, on);
}

void FilterVenuesPopup::FilterByValuationTier(int tier, bool on)
{
    for (FilteringData* filter : filterableContents)
        filter->SwitchValuationTier(tier, on);
}

void FilterVenuesPopup::Close()
{
    // Keeps a second call from confirming the filters again.
    if (IsClosed())
        return;
    // Confirmed before the base class closes the popup, so the lists' callbacks run while it is
    // still open.
    for (FilteringData* filter : filterableContents)
        filter->HandleFilterChange();
    Popup::Close();
}

void FilterVenuesPopup::onEnabled()
{
    Popup::onEnabled();
    // Added each time the popup is enabled and removed in onDisabled(); without that pairing, a
    // popup shown twice would handle one click twice.
    clearFiltersButton->onClick.add({this, &FilterVenuesPopup::ClearFilters});
    closeFiltersButton->onClick.add({this, &FilterVenuesPopup::close});
}

void FilterVenuesPopup::onDisabled()
{
    Popup::onDisabled();
    clearFiltersButton->onClick.removeAll();
    closeFiltersButton->onClick.removeAll();
}

}  // namespace UI
