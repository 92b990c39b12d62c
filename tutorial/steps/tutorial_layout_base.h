#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

namespace Tutorial {

// What the player sees of a step. It knows nothing of the tutorial, and only says that he wants to go on or to stop.
class TutorialLayoutBase : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")

public:
    using Engine::Behaviour::Behaviour;

    Engine::Event<> OnPositiveButtonClick;
    Engine::Event<> OnSkipButtonClick;
};

}  // namespace Tutorial
