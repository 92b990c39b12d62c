#include "ui/buttons/busy_button.h"

#include "core/utils/button_extensions.h"

namespace UI {

BusyButton::BusyButton(Engine::Button* button) : m_button(button), m_life(button->life())
{
    button->setInteractable(false);
    Core::ButtonExtensions::startLoading(button, m_text);
}

BusyButton::~BusyButton()
{
    if (m_life.ended() || !m_button)
        return;
    if (!m_text.isEmpty())
        Core::ButtonExtensions::stopLoading(m_button, m_text);
    m_button->setInteractable(true);
}

}  // namespace UI
