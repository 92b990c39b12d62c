#pragma once
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Popups {

// Offers a new guest the tour of the game. Closed, it does not come back.
class SkipOnlineTutorialPopup : public UI::Widget::Popup {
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
    void OnConfirmed();
    void OnClosed();
};

}  // namespace UI::Popups
