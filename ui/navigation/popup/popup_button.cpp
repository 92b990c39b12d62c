#include "ui/navigation/popup/popup_button.h"

#include "engine/ui/layout/groups.h"

namespace UI::Widget {

void PopupButon::onCreated()
{
    Behaviour::onCreated();
    m_button = get<Engine::Button>();
    Refresh();
    setTicking(true);
}

void PopupButon::onEnabled()
{
    Behaviour::onEnabled();
    if (m_button)
        m_button->onClick.add({this, &PopupButon::HandleOnButtonClick});
}

void PopupButon::onDisabled()
{
    Behaviour::onDisabled();
    if (m_button)
        m_button->onClick.remove({this, &PopupButon::HandleOnButtonClick});
}

void PopupButon::Refresh()
{
    if (!textRectTransform || !buttonRectTransform)
        return;
    buttonRectTransform->setSizeDelta(textRectTransform->rectSize());
    if (auto* const group = getFromParentUp<Engine::Group>())
        group->requestLayout();
}

// The text has no size before it was laid out.
void PopupButon::onLateFrame(float frameTime)
{
    Behaviour::onLateFrame(frameTime);
    if (buttonRectTransform && buttonRectTransform->width() == 0)
        Refresh();
}

void PopupButon::HandleOnButtonClick()
{
    const auto action = m_data.OnButtonClickAction;
    if (action)
        action(m_popup);
}

void PopupButon::UpdateContent(Popup* popup, const PopupButtonData& buttonData)
{
    m_popup = popup;
    m_data = buttonData;
    if (text)
        text->setText(buttonData.Text);
}

}  // namespace UI::Widget
