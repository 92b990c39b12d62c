#pragma once
#include "tutorial/steps/tutorial_step.h"

// Steps that ask the backend whether they are due.
namespace Tutorial {

// The player owns something.
class CollectPortfolioStep : public Tutorial::TutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::TutorialStep::TutorialStep;
    Engine::Task<bool> CanShow() override;
};

// Some paperwork runs.
class FinishPortfolioStep : public Tutorial::TutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::TutorialStep::TutorialStep;
    Engine::Task<bool> CanShow() override;
};

// Some property is through its paperwork.
class MapEndStep : public Tutorial::TutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::TutorialStep::TutorialStep;
    Engine::Task<bool> CanShow() override;
};

// No further paperwork can begin. Also shown when the backend does not say.
class LawyerNearbyStep : public Tutorial::TutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::TutorialStep::TutorialStep;
    Engine::Task<bool> CanShow() override;
};

// The portfolio is full. Also shown when the backend does not say.
class ZanthoNearbyStep : public Tutorial::TutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using Tutorial::TutorialStep::TutorialStep;
    Engine::Task<bool> CanShow() override;
};

}  // namespace Tutorial
