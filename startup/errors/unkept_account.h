#pragma once
#include "engine/object/behaviour.h"

namespace Startup {

// Tells the player that his account is on no disk yet: when it could not be written, and again at each return until it
// could.
class UnkeptAccount : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onStarted() override;
    void onFocusChanged(bool focused) override;

private:
    void tell();
    Engine::Ref<Engine::Behaviour> notice;
};

}  // namespace Startup
