#pragma once
#include "core/config/tutorial/tutorial_config.h"
#include "core/settings/settings_service.h"

namespace Tutorial {

// The steps that are done on one piece of the interface: by name, or in older versions by index.
template <class Id>
struct StepsOfKey {
    Core::StepKey Key;
    QList<Id> Steps;

    static void Fields(auto& model, auto& field)
    {
        field("uIIdentifier", model.Key.uIIdentifier);
        field("contentType", model.Key.ContentType);
        field("screenType", model.Key.ScreenType);
        field("steps", model.Steps);
    }
};

// How far the player has come in one tutorial.
class TutorialSaveData {
public:
    using Settings = Services::SettingsService::ISettingsService;
    using Key = Services::SettingsService::SettingsKey;
    using Names = QList<StepsOfKey<QString>>;

    TutorialSaveData(Settings& settings, const Key& steps, const Key& deprecatedSteps, const Key& done);

    void load();
    void save() const;
    // In memory only.
    void add(const Core::StepKey& key, const QString& name);
    bool isCompleted(const QString& name) const;

    qsizetype deprecatedCount() const;
    void deleteDeprecated() const;
    bool isMarkedDone() const;
    void markDone() const;

private:
    Settings& settingsService;
    const Key& STEPS_KEY;
    const Key& DEPRATACTED_STEPS_KEY;
    const Key& DONE_KEY;
    Names CompletedSteps;
};

}  // namespace Tutorial
