#include "ui/buttons/busy_button.h"

#include "core/utils/button_extensions.h"

namespace UI::Buttons {

BusyButton::BusyButton(Engine::Button* button) : m_button(button), m_life(button->life())
{
    button->setInteractable(false);
    ::Utils::Extensions::ButtonExtensions::StartLoading(button, m_text);
}

BusyButton::~BusyButton()
{
    if (m_life.ended() || !m_button)
        return;
    if (!m_text.isEmpty())
        ::Utils::Extensions::ButtonExtensions::StopLoading(m_button, m_text);
    m_button->setInteractable(true);
}

}  // namespace UI::Buttons
