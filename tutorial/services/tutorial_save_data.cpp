/*
 * Keeps the completed steps of one tutorial in memory, grouped by piece of interface, and
 * exchanges them with the settings. Load replaces the whole list and Save writes the whole list,
 * so Load must come before the first Add and Save, or stored progress would be overwritten.
 */
#include "tutorial/services/tutorial_save_data.h"

namespace Tutorial {

// The settings and keys are held by reference and must outlive this object and its copies.
TutorialSaveData::TutorialSaveData(Settings& settings, const Key& steps, const Key& deprecatedSteps, const Key& done)
    : settingsService(settings), STEPS_KEY(steps), DEPRATACTED_STEPS_KEY(deprecatedSteps), DONE_KEY(done)
{
}

void TutorialSaveData::Load() { CompletedSteps = settingsService.GetValue(STEPS_KEY, Names()); }

void TutorialSaveData::Save() const { settingsService.SetValue(STEPS_KEY, CompletedSteps); }

// A known key gets the name added to its entry, a new key gets its own entry, and a repeated name
// changes nothing.
void TutorialSaveData::Add(const Core::StepKey& key, const QString& name)
{
    const auto entry =
        std::find_if(CompletedSteps.begin(), CompletedSteps.end(), [&](const auto& steps) { return steps.Key == key; });
    if (entry == CompletedSteps.end())
        CompletedSteps.append({key, {name}});
    else if (!entry->Steps.contains(name))
        entry->Steps += name;
}

// Looks through all keys, so step names must be unique within the tutorial.
bool TutorialSaveData::IsCompleted(const QString& name) const
{
    return std::any_of(CompletedSteps.begin(), CompletedSteps.end(),
                       [&](const auto& entry) { return entry.Steps.contains(name); });
}

qsizetype TutorialSaveData::DeprecatedCount() const
{
    qsizetype count = 0;
    for (const auto& entry : settingsService.GetValue(DEPRATACTED_STEPS_KEY, QList<StepsOfKey<qint32>>()))
        count += entry.Steps.size();
    return count;
}

void TutorialSaveData::DeleteDeprecated() const { settingsService.DeleteKey(DEPRATACTED_STEPS_KEY); }

bool TutorialSaveData::IsMarkedDone() const { return settingsService.GetValue(DONE_KEY, false); }

void TutorialSaveData::MarkDone() const { settingsService.SetValue(DONE_KEY, true); }

}  // namespace Tutorial
