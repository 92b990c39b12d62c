#include "tutorial/services/tutorial_services.h"

#include "engine/object/scene.h"
#include "game/navigation/screen_identifiers.h"
#include "tutorial/demo/tutorial_map.h"
#include "ui/navigation/screens_controller.h"

using Services::SettingsService::SettingsKey;

namespace Tutorial {

OfflineTutorialService::OfflineTutorialService(TutorialSaveData::Settings& settings)
    : TutorialService(QStringLiteral("OfflineTutorial"),
                      {settings, SettingsKey::OFFLINE_TUTORIAL_STEP_KEY,
                       SettingsKey::DEPRACATED_OFFLINE_TUTORIAL_STEP_KEY, SettingsKey::OFFLINE_TUTORIAL_DONE_KEY})
{
}

QList<TutorialService::StepConfig> OfflineTutorialService::GetAllSteps() const
{
    return tutorialConfig() ? tutorialConfig()->OfflineTutorialStepConfigs() : QList<StepConfig>();
}

void OfflineTutorialService::Initialize()
{
    TutorialService::Initialize();
    if (State() == TutorialState::COMPLETE || map)
        return;
    if (auto* const made =
            Engine::Scene::instance().copy<TutorialMap>(layoutAddress(tutorialConfig()->Map()), nullptr)) {
        map = made;
        made->Init(OnComplete);
    }
}

void OfflineTutorialService::leaveForLogIn()
{
    Complete();
    SaveData.markDone();
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::LogInScreen);
}

OnlineTutorialService::OnlineTutorialService(TutorialSaveData::Settings& settings)
    : TutorialService(QStringLiteral("OnlineTutorial"),
                      {settings, SettingsKey::ONLINE_TUTORIAL_STEP_KEY,
                       SettingsKey::DEPRACATED_ONLINE_TUTORIAL_STEP_KEY, SettingsKey::ONLINE_TUTORIAL_DONE_KEY})
{
}

QList<TutorialService::StepConfig> OnlineTutorialService::GetAllSteps() const
{
    return tutorialConfig() ? tutorialConfig()->OnlineTutorialStepConfigs() : QList<StepConfig>();
}

void OnlineTutorialService::OnUIOpened(const Core::StepKey& key)
{
    ResetStep();
    stopAllRoutines();
    TutorialService::OnUIOpened(key);
}

}  // namespace Tutorial
