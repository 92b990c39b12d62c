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
    using Settings = Core::ISettingsService;
    using Key = Core::SettingsKey;
    using Names = QList<StepsOfKey<QString>>;

    TutorialSaveData(Settings& settings, const Key& steps, const Key& deprecatedSteps, const Key& done);

    void Load();
    void Save() const;
    // In memory only.
    void Add(const Core::StepKey& key, const QString& name);
    bool IsCompleted(const QString& name) const;

    qsizetype DeprecatedCount() const;
    void DeleteDeprecated() const;
    bool IsMarkedDone() const;
    void MarkDone() const;

private:
    Settings& settingsService;
    const Key& STEPS_KEY;
    const Key& DEPRATACTED_STEPS_KEY;
    const Key& DONE_KEY;
    Names CompletedSteps;
};

}  // namespace Tutorial
