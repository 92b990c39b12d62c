#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

namespace Startup {

// This version is too old for the backend; only the store leads on.
class UpdateAppPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, updateButton)
public:
    using Popup::Popup;
    int Identifier() const override;

protected:
    void onEnabled() override;

private:
    void openStorePage();
};

}  // namespace Startup
