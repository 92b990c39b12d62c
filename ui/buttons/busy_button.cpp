/*
 * Construction begins a wait on the button and withholds its label; destruction ends that wait if
 * the button still lives.
 */
#include "ui/buttons/busy_button.h"

#include "engine/ui/text/label.h"

namespace UI {

BusyButton::BusyButton(Engine::Button* button)
    : m_button(button), m_label(button->getBelow<Engine::Label>()), m_life(button->life())
{
    button->beginWait();
    if (m_label)
        m_label->setWithheld(true);
}

BusyButton::~BusyButton()
{
    if (m_life.ended() || !m_button)
        return;
    m_button->endWait();
    // Another wait may still be running, and then the label stays withheld.
    if (m_label)
        m_label->setWithheld(m_button->isWaiting());
}

}  // namespace UI
