#pragma once
#include "core/settings/settings_key.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"

#include <QStringList>

#include <algorithm>
#include <array>

namespace UI {

// What the player wants to see of a list. The members' names are a stored format.
struct FilterValues {
    bool ShowLockedVenues = false;
    bool ShowSoldVenues = true;
    bool ShowNearbyVenues = true;
    bool ShowPortfolioVenues = true;
    // In the order in which they were chosen; it is that of the result.
    QStringList FilterCollection;
    QList<int> FilterValuationTier;

    bool AreActiveFilters() const { return !FilterValuationTier.isEmpty() || !FilterCollection.isEmpty(); }
    friend bool operator==(const FilterValues& a, const FilterValues& b)
    {
        const auto flags = [](const FilterValues& v) {
            return std::array{v.ShowLockedVenues, v.ShowSoldVenues, v.ShowNearbyVenues, v.ShowPortfolioVenues};
        };
        return flags(a) == flags(b) && a.FilterCollection == b.FilterCollection
               && std::equal(a.FilterValuationTier.begin(), a.FilterValuationTier.end(), b.FilterValuationTier.begin(),
                             b.FilterValuationTier.end());
    }

    static void Fields(auto& model, auto& field)
    {
        field("ShowLockedVenues", model.ShowLockedVenues);
        field("ShowSoldVenues", model.ShowSoldVenues);
        field("ShowNearbyVenues", model.ShowNearbyVenues);
        field("ShowPortfolioVenues", model.ShowPortfolioVenues);
        field("FilterCollection", model.FilterCollection);
        field("FilterValuationTier", model.FilterValuationTier);
    }
};

// What a list can say about its items. A question that is left out is not asked.
template <class T>
struct FilterTests {
    std::function<bool(const T&, const QString& collectionId)> Collection;
    std::function<bool(const T&, int tier)> Tier;
    std::function<bool(const T&)> IsLocked;
    std::function<bool(const T&)> IsSold;
    std::function<bool(const T&)> IsNearby;
    std::function<bool(const T&)> IsPortfolio;
};

// The filter of a family of lists, shared by all of them: see FilteringOptionsController.
//
//     options->Filter(venues, {.Tier = [](const Venue& venue, int tier) { return venue.Tier == tier; }})
class FilteringData : public FilterValues {
public:
    FilteringData() = default;
    FilteringData(const FilteringData&) = delete;
    FilteringData& operator=(const FilteringData&) = delete;

    // Run when a changed filter is confirmed.
    Engine::Event<> OnFilterChangesCallbacks;
    const Core::SettingsKey* Key = nullptr;

    Engine::Stream<bool> IsActiveFiltering() const { return isActiveFiltering; }

    void SwitchShowLockedVenues(bool show) { change(ShowLockedVenues, show); }
    void SwitchShowSoldVenues(bool show) { change(ShowSoldVenues, show); }
    void SwitchShowNearbyVenues(bool show) { change(ShowNearbyVenues, show); }
    void SwitchShowPortfolioVenues(bool show) { change(ShowPortfolioVenues, show); }
    void SwitchCategory(const QString& collectionId, bool on) { choose(FilterCollection, collectionId, on); }
    void SwitchValuationTier(int tierLevel, bool on) { choose(FilterValuationTier, tierLevel, on); }

    void Update(const FilterValues& data);
    // Saved at once; nobody is called.
    void ResetToDefault();
    void HandleActiveFiltering() { isActiveFiltering.publish(AreActiveFilters()); }
    // Confirms what was edited: when it differs from what is saved, the lists are called and it is saved.
    void HandleFilterChange();
    void RemoveCallback(const Engine::Action<>& callback) { OnFilterChangesCallbacks.remove(callback); }

    // Each item once, the groups of collections and tiers in the order in which these were chosen.
    template <class T>
    std::vector<T> Filter(const std::vector<T>& source, const std::type_identity_t<FilterTests<T>>& tests) const
    {
        const std::vector<T> collected = grouped(source, FilterCollection, tests.Collection);
        std::vector<T> kept = grouped(collected, FilterValuationTier, tests.Tier);
        const auto drop = [&](bool shown, const std::function<bool(const T&)>& test) {
            if (!shown && test)
                std::erase_if(kept, test);
        };
        drop(ShowSoldVenues, tests.IsSold);
        drop(ShowLockedVenues, tests.IsLocked);
        drop(ShowNearbyVenues, tests.IsNearby);
        drop(ShowPortfolioVenues, tests.IsPortfolio);
        return kept;
    }

private:
    void change(bool& flag, bool value)
    {
        flag = value;
        HandleActiveFiltering();
    }
    template <class Value>
    void choose(QList<Value>& chosen, const Value& value, bool on)
    {
        if (chosen.contains(value) == on)
            return;
        if (on)
            chosen += value;
        else
            chosen.removeAll(value);
        HandleActiveFiltering();
    }
    template <class T, class Value, class Test>
    static std::vector<T> grouped(const std::vector<T>& source, const QList<Value>& chosen, const Test& test)
    {
        if (!test || chosen.isEmpty())
            return source;
        std::vector<T> result;
        std::vector<bool> taken(source.size());
        for (const Value& value : chosen) {
            for (std::size_t i = 0; i < source.size(); ++i) {
                if (taken[i] || !test(source[i], value))
                    continue;
                taken[i] = true;
                result.push_back(source[i]);
            }
        }
        return result;
    }

    Engine::Replay<bool> isActiveFiltering;
};

// A list that can be filtered.
class IFilterable {
public:
    virtual ~IFilterable() = default;
    virtual FilteringData* FilteringOptions() const = 0;
};

// The filters of all lists. They live as long as the program.
namespace FilteringOptionsController {

using Core::SettingsKey;

// Reads all from the settings. Those who listen to the filters stay.
void initialize();
void initData(const SettingsKey& key);
// Nothing for a key that is none of a filter.
FilteringData* chooseData(const SettingsKey& key);
// For a list: the callback runs after each confirmed change, until the list takes it back.
FilteringData* getData(const SettingsKey& saveKey, const Engine::Action<>& onFilterChangeCallback = {});
void setFilterData(const SettingsKey* key, const FilterValues& data);

}  // namespace FilteringOptionsController

}  // namespace UI
