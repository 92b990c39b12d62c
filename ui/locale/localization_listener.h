#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

namespace UI {

// Tells when the program pauses (true) and goes on. Nobody sees it, and it outlives all scenes.
class LocalizationListener : public Engine::Behaviour {
    Q_OBJECT

public:
    LocalizationListener() { setObjectName(QStringLiteral("LocalizationListener")); }
    Engine::Event<bool> OnPause;

protected:
    void onPauseChanged(bool paused) override { OnPause.raise(paused); }
};

}  // namespace UI
