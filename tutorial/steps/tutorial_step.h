#pragma once
#include "core/config/tutorial/tutorial_config.h"
#include "engine/async/task.h"
#include "tutorial/steps/tutorial_layout_base.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Tutorial {

class TutorialService;

enum class TutorialStepState { NONE = 0, ACTIVE = 1, DONE = 2 };

// What a step does on one occasion: the actions in its `components` list, in their order.
class TutorialStepActions : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(TutorialStepActionType actionType MEMBER actionType FINAL)

public:
    enum TutorialStepActionType { ON_DEFAULT, ON_POSITIVE, ON_NEGATIVE, ON_ACTIVATE, ON_DONE };
    Q_ENUM(TutorialStepActionType)
    using Engine::Behaviour::Behaviour;

    TutorialStepActionType actionType = ON_POSITIVE;
};

// One overlay of a tutorial: a layout, and TutorialStepActions as further children. Hidden until it is activated.
class TutorialStep : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Tutorial::TutorialLayoutBase, layout)
    // Seconds between its condition and its appearance.
    Q_PROPERTY(double delay MEMBER delay FINAL)

public:
    using StepConfig = Core::TutorialConfig::StepConfig;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    // By the tutorial that makes it.
    void Prepare(TutorialService& tutorial, const StepConfig& stepConfig);
    TutorialService& Tutorial() const { return *service; }
    const StepConfig& Config() const { return config; }
    double Delay() const { return delay; }
    TutorialStepState State() const { return state; }

    // Whether the step has something to say to this player now.
    virtual Engine::Task<bool> CanShow();
    void Activate();
    // Finished, but still shown.
    void MarkAsDone();
    void Deactivate();
    void OnPositiveAction() { run(TutorialStepActions::ON_POSITIVE); }
    void OnNegativeAction() { run(TutorialStepActions::ON_NEGATIVE); }
    void OnSkipButtonClick();

private:
    void run(TutorialStepActions::TutorialStepActionType type);

    TutorialService* service = nullptr;
    StepConfig config;
    double delay = 1;
    TutorialStepState state = TutorialStepState::NONE;
};

class ITutorialAction {
public:
    virtual ~ITutorialAction() = default;
    virtual void Invoke(TutorialStep& step) = 0;
};

}  // namespace Tutorial
