#pragma once
#include "tutorial/steps/tutorial_step.h"

// What stands in the `components` list of TutorialStepActions.
namespace Tutorial {

// Stores that the step is done.
class MakeStepDoneAction : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override;
};

// Takes the step off the screen.
class DoneStepAction : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override { step.Deactivate(); }
};

class NextStepAction : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString nextStep MEMBER nextStep FINAL)  // its name in the configuration

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override;

private:
    QString nextStep;
};

class OfflineTutorialCompleteAction : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override;
};

class OnlineTutorialCompleteAction : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override;
};

// The end of the story before the sign-in: on to the log-in.
class EndTutorial : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override;
};

class TutorialEvent : public Engine::Behaviour, public ITutorialAction {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString eventName MEMBER eventName FINAL)

public:
    using Engine::Behaviour::Behaviour;
    void Invoke(TutorialStep& step) override;

private:
    QString eventName;
};

class ZanthoTutorialEvent : public Tutorial::TutorialEvent {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::TutorialEvent::TutorialEvent;
    void Invoke(TutorialStep& step) override;
};

// Reported under the same skill as the other.
class LawyerTutorialEvent : public Tutorial::ZanthoTutorialEvent {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::ZanthoTutorialEvent::ZanthoTutorialEvent;
};

}  // namespace Tutorial
