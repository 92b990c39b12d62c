#pragma once
#include "engine/ui/input/button.h"

namespace UI {

// Keeps a button off, with a loader in place of its text, for as long as it lives:
//
//     const UI::Buttons::BusyButton busy(buyButton);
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
    Engine::Life m_life;
    QString m_text;
};

}  // namespace UI
