#pragma once
#include "game/tutorial/tutorials.h"
#include "tutorial/services/tutorial_service.h"

namespace Tutorial {

// The story on the demonstration map, before the first sign-in.
class OfflineTutorialService : public TutorialService, public Game::IOfflineTutorial {
public:
    explicit OfflineTutorialService(TutorialSaveData::Settings& settings);
    void Initialize() override;
    void Complete() override { TutorialService::Complete(); }
    void Skip() override { LeaveForLogIn(); }
    // For good: later starts go straight to the log-in too.
    void LeaveForLogIn();

private:
    QList<StepConfig> getAllSteps() const override;

    Engine::Ref<Engine::Behaviour> map;
};

// The tour of the real screens. A step goes as soon as something else comes to the top.
class OnlineTutorialService : public TutorialService, public Game::IOnlineTutorial {
public:
    explicit OnlineTutorialService(TutorialSaveData::Settings& settings);
    void Initialize() override { TutorialService::Initialize(); }
    void Complete() override { TutorialService::Complete(); }
    bool IsRunning() const override { return TutorialService::IsRunning(); }

private:
    QList<StepConfig> getAllSteps() const override;
    void onUIOpened(const Core::StepKey& key) override;
};

}  // namespace Tutorial
