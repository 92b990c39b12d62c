/*
 * Keeps a button as large as its text and runs an action with its popup on a click. UpdateContent
 * supplies popup, text and action. The size is set by refresh, once on creation and again on late
 * frames for as long as the button has no width.
 */
#include "ui/navigation/popup/popup_button.h"

#include "engine/ui/layout/groups.h"

namespace UI {

void PopupButon::onCreated()
{
    Behaviour::onCreated();
    m_button = get<Engine::Button>();
    refresh();
    setTicking(true);
}

void PopupButon::onEnabled()
{
    Behaviour::onEnabled();
    if (m_button)
        m_button->onClick.add({this, &PopupButon::handleOnButtonClick});
}

void PopupButon::onDisabled()
{
    Behaviour::onDisabled();
    if (m_button)
        m_button->onClick.remove({this, &PopupButon::handleOnButtonClick});
}

void PopupButon::refresh()
{
    if (!textRectTransform || !buttonRectTransform)
        return;
    buttonRectTransform->setSizeDelta(textRectTransform->rectSize());
    // The button's size has changed, so the group around it must lay out its children again.
    if (auto* const group = getFromParentUp<Engine::Group>())
        group->requestLayout();
}

// The text has no size before it was laid out.
void PopupButon::onLateFrame(float frameTime)
{
    Behaviour::onLateFrame(frameTime);
    if (buttonRectTransform && buttonRectTransform->width() == 0)
        refresh();
}

void PopupButon::handleOnButtonClick()
{
    // Copied, since the action may call UpdateContent, which replaces m_data while the action
    // still runs.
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

}  // namespace UI
