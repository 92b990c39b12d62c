/*
 * Keeps one list's sorting choice in step with its settings key. GetData() restores the stored
 * choice into a new object, and SetSortingOrder() passes each new one to SortChange(), which tells
 * the list, then the stream, and saves last.
 */
#include "ui/filters/sorting_options_data.h"

#include "core/settings/settings_service.h"
#include "engine/text/culture.h"

namespace UI {

std::shared_ptr<SortingOptionsData> SortingOptionsData::GetData(const SettingsKey& sortingSettingsKey,
                                                                const Engine::Action<>& onSortChangeCallback)
{
    auto data = std::make_shared<SortingOptionsData>(sortingSettingsKey, onSortChangeCallback);
    // Assigns only the base part, so the key and callback from the constructor stay. The key is
    // held by reference and must outlive the options.
    static_cast<SortingValues&>(*data) = sortingSettingsKey.GetValue(SortingValues());
    data->isActiveSorting.publish(data->IsSortingRuleApplied());
    return data;
}

void SortingOptionsData::SetSortingOrder(SortBy rule, Order order)
{
    SortingRule = rule;
    SortingOrder = order;
    SortChange();
}

void SortingOptionsData::SortChange()
{
    onSortChange();
    isActiveSorting.publish(IsSortingRuleApplied());
    saveKey.SetValue<SortingValues>(*this);
}

bool SortingOptionsData::isBefore(const QString& a, const QString& b)
{
    return Engine::Culture::current().compare(a, b) < 0;
}

}  // namespace UI
