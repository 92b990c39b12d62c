#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/text/label.h"
#include "ui/navigation/popup/popup.h"

namespace UI {

// What a button of a popup says and does.
struct PopupButtonData {
    QString Text;
    std::function<void(Popup*)> OnButtonClickAction;
};

// Marks what a popup can be filled with.
class PopupContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;
};

// A button that a popup gets while the program runs, as large as its text. In the `components` of the button.
class PopupButon : public Engine::Behaviour {  // sic
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Behaviour, textRectTransform)
    OPTIONAL_PART(Engine::Behaviour, buttonRectTransform)
    LAYOUT_PART(Engine::Label, text)

public:
    using Behaviour::Behaviour;
    void UpdateContent(Popup* popup, const PopupButtonData& buttonData);

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onLateFrame(float frameTime) override;

private:
    void refresh();
    void handleOnButtonClick();

    Engine::Button* m_button = nullptr;
    Engine::Ref<Popup> m_popup;
    PopupButtonData m_data;
};

}  // namespace UI
