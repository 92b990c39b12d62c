#pragma once
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "game/navigation/payload.h"
#include "tutorial/services/tutorial_save_data.h"
#include "tutorial/steps/tutorial_step.h"

namespace Tutorial {

enum class TutorialState { ACTIVE = 0, COMPLETE = 1 };

// Watches the navigator, and lays over what has come to the top the first of its steps that is not done and whose
// condition holds. It never opens anything itself. Idle until Initialize(); once complete, it stays so for this run.
class TutorialService : public virtual Core::IService, public Engine::Owner {
public:
    using StepConfig = Core::TutorialConfig::StepConfig;

    void HookIntoEvents(Core::ServiceRegistry&) override {}
    TutorialState State() const { return state; }
    bool IsRunning() const { return bool(TutorialController); }
    // The step that shows, or was last asked whether it is due.
    const Core::Step& CurrentStep() const { return currentStep; }

    virtual void Initialize();
    // Goes on with another step of the same piece of the interface.
    void NextStep(const QString& name);
    void DoneStep(const StepConfig& config);
    virtual void Complete();
    virtual void Skip() { Complete(); }

    Engine::Event<> OnComplete;

protected:
    TutorialService(const QString& name, const TutorialSaveData& saveData);

    virtual QList<StepConfig> getAllSteps() const = 0;
    virtual void onUIOpened(const Core::StepKey& key);
    // Takes the step that shows away; it will be offered again.
    void resetStep();
    static const Core::TutorialConfig* tutorialConfig();
    static QUrl layoutAddress(const QString& file);

    TutorialSaveData SaveData;

private:
    void onScreenOpened(int id, Game::ScreenPayloadPtr);
    void onFlyoutOpened(int id, Game::PayloadPtr);
    void onPopupOpened(int id);
    QList<StepConfig> getConfigs(const Core::StepKey& key) const;
    bool areAllDone() const;
    Engine::Task<> handleUIOpened(Core::StepKey key);
    Engine::Task<> handleNextStep(StepConfig config);
    // False when the step's own condition does not hold.
    Engine::Task<bool> checkStepAvability(StepConfig config);
    TutorialStep* spawn(const StepConfig& config);

    const QString name;
    TutorialState state = TutorialState::ACTIVE;
    Core::Step currentStep;
    Engine::Ref<Engine::Behaviour> TutorialController;  // holds all steps, which end with it
    // Hidden copies that are asked for condition and delay, made when they are first needed.
    QHash<QString, Engine::Ref<TutorialStep>> availableScreenTutorialSteps;
    Engine::Ref<TutorialStep> activeStep;
    StepConfig activeStepConfig;
};

}  // namespace Tutorial
