/*
 * Holds the four shared filters and moves their values to and from the settings. Each filter sits
 * beside its settings key in one static array, and the pointers given out lead into that array.
 * Edits change a filter in place; HandleFilterChange() later compares it with the saved values,
 * calls the lists and saves. Until initData() has run for a key, its filter has default values.
 */
#include "ui/filters/filtering_data.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "core/utils/lookup.h"

#include <array>

namespace UI {

void FilteringData::Update(const FilterValues& data)
{
    const FilterValues values = data;  // it may be this filter's own
    // Replaces the values only; Key, callbacks and subscribers stay.
    static_cast<FilterValues&>(*this) = values;
    HandleActiveFiltering();
}

void FilteringData::ResetToDefault()
{
    Update(FilterValues());
    if (Key)
        Key->SetValue<FilterValues>(*this);
}

void FilteringData::HandleFilterChange()
{
    // Order counts: collections saved as {a, b} and now {b, a} are a change, since the order
    // shapes the result. If nothing is saved, the defaults are compared.
    if (!Key || Key->GetValue(FilterValues()) == *this)
        return;
    // Callbacks run before saving, so they must read this object, not the settings. One that
    // called HandleFilterChange() would find the same difference and raise the event again.
    OnFilterChangesCallbacks.raise();
    HandleActiveFiltering();
    FilteringOptionsController::setFilterData(Key, *this);
}

namespace FilteringOptionsController {
namespace {

struct Shared {
    const SettingsKey& key;
    FilteringData data;
};

// The array is built on the first call and never grows, so pointers into it stay valid.
std::array<Shared, 4>& all()
{
    static std::array<Shared, 4> shared{{{SettingsKey::MAP_FILTER, {}},
                                         {SettingsKey::NEARBUY_LIST_FILTER, {}},
                                         {SettingsKey::PORTFOLIO_FILTER, {}},
                                         {SettingsKey::MARKETPLACE_FILTER, {}}}};
    return shared;
}

Shared* find(const SettingsKey& key)
{
    // Compares the key's content, not its address, so a copy of a key finds the same filter.
    const auto found = std::find_if(all().begin(), all().end(), [&](const Shared& s) { return s.key.Key == key.Key; });
    return found == all().end() ? nullptr : &*found;
}

}  // namespace

void initialize()
{
    for (const Shared& shared : all())
        initData(shared.key);
}

void initData(const SettingsKey& key)
{
    Shared* const shared = find(key);
    if (!shared)
        return;
    shared->data.Key = &shared->key;
    FilterValues saved = shared->key.GetValue(FilterValues());
    auto* const configs =
        Core::GameSession::Game ? Core::GameSession::Game->FindService<Core::IConfigsService>() : nullptr;
    // Nothing belongs to a collection that is gone, and no button could take it back.
    if (const Core::BalanceConfig config = configs ? configs->Configs().value() : nullptr) {
        // A configuration without collections empties the choice; with no configuration yet,
        // nothing is removed. The settings are not touched here: saved {a, b} with only a known
        // gives {a}, which the next HandleFilterChange() sees as a change and saves.
        const auto known = config->Collections.value_or(Core::CollectionsConfig()).Id;
        saved.FilterCollection.removeIf(
            [&](const QString& id) { return !Core::firstWith(known, &Core::CollectionConfig::NameId, id); });
    }
    shared->data.Update(saved);
}

FilteringData* chooseData(const SettingsKey& key)
{
    Shared* const shared = find(key);
    return shared ? &shared->data : nullptr;
}

FilteringData* getData(const SettingsKey& saveKey, const Engine::Action<>& onFilterChangeCallback)
{
    Shared* const shared = find(saveKey);
    if (!shared)
        return nullptr;
    shared->data.OnFilterChangesCallbacks.add(onFilterChangeCallback);
    shared->data.HandleActiveFiltering();
    // Set here too, so that changes can be confirmed even if initData() has not run for this key.
    shared->data.Key = &shared->key;
    return &shared->data;
}

void setFilterData(const SettingsKey* key, const FilterValues& data)
{
    Shared* const shared = key ? find(*key) : nullptr;
    if (!shared)
        return;
    shared->data.Update(data);
    shared->key.SetValue<FilterValues>(shared->data);
}

}  // namespace FilteringOptionsController
}  // namespace UI
