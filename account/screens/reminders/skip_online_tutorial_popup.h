#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

namespace Account {

// Offers a new guest the tour of the game. Closed, it does not come back.
class SkipOnlineTutorialPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, confirmButton)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Popup::Popup;
    int Identifier() const override;

protected:
    void onCreated() override;

private:
    void onConfirmed();
    void onClosed();
};

}  // namespace Account
