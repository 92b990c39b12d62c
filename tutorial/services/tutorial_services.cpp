/*
 * Supplies two concrete tutorials on top of the shared service. Each constructor hands over its
 * name and settings keys, and getAllSteps() gives its steps from the configuration, or an empty
 * list without one. The offline one adds a map and a way out to the log-in screen; the online one
 * drops what is under way whenever another piece of the interface opens.
 */
#include "tutorial/services/tutorial_services.h"

#include "engine/object/scene.h"
#include "game/navigation/screen_identifiers.h"
#include "tutorial/demo/tutorial_map.h"
#include "ui/navigation/screens_controller.h"

using Core::SettingsKey;

namespace Tutorial {

OfflineTutorialService::OfflineTutorialService(TutorialSaveData::Settings& settings)
    : TutorialService(QStringLiteral("OfflineTutorial"),
                      {settings, SettingsKey::OFFLINE_TUTORIAL_STEP_KEY,
                       SettingsKey::DEPRACATED_OFFLINE_TUTORIAL_STEP_KEY, SettingsKey::OFFLINE_TUTORIAL_DONE_KEY})
{
}

QList<TutorialService::StepConfig> OfflineTutorialService::getAllSteps() const
{
    return tutorialConfig() ? tutorialConfig()->OfflineTutorialStepConfigs() : QList<StepConfig>();
}

void OfflineTutorialService::Initialize()
{
    TutorialService::Initialize();
    // A repeated call makes no second map. If the copy below fails, map stays unset and a later
    // call tries again.
    if (State() == TutorialState::COMPLETE || map)
        return;
    if (auto* const made =
            Engine::Scene::instance().copy<TutorialMap>(layoutAddress(tutorialConfig()->Map()), nullptr)) {
        map = made;
        made->Init(OnComplete);
    }
}

void OfflineTutorialService::LeaveForLogIn()
{
    // Complete() by itself opens no screen; Skip() comes here for that reason.
    Complete();
    SaveData.MarkDone();
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::LogInScreen);
}

OnlineTutorialService::OnlineTutorialService(TutorialSaveData::Settings& settings)
    : TutorialService(QStringLiteral("OnlineTutorial"),
                      {settings, SettingsKey::ONLINE_TUTORIAL_STEP_KEY,
                       SettingsKey::DEPRACATED_ONLINE_TUTORIAL_STEP_KEY, SettingsKey::ONLINE_TUTORIAL_DONE_KEY})
{
}

QList<TutorialService::StepConfig> OnlineTutorialService::getAllSteps() const
{
    return tutorialConfig() ? tutorialConfig()->OnlineTutorialStepConfigs() : QList<StepConfig>();
}

void OnlineTutorialService::onUIOpened(const Core::StepKey& key)
{
    resetStep();
    // Must precede the base call, or it would also end a routine just started for the new key.
    stopAllRoutines();
    TutorialService::onUIOpened(key);
}

}  // namespace Tutorial
