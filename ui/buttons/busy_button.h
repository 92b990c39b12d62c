#pragma once
#include "engine/ui/input/button.h"

namespace Engine {
class Label;
}

namespace UI {

// Keeps a button off, with a loader in place of its text, for as long as it lives, whatever is shown on it meanwhile:
//
//     const UI::BusyButton busy(buyButton);
//     co_await service->Buy(id, token);
//
// The button may be destroyed before it.
class BusyButton {
public:
    explicit BusyButton(Engine::Button* button);
    ~BusyButton();
    BusyButton(const BusyButton&) = delete;
    BusyButton& operator=(const BusyButton&) = delete;

private:
    Engine::Ref<Engine::Button> m_button;
    Engine::Ref<Engine::Label> m_label;
    Engine::Life m_life;
};

}  // namespace UI
