/*
 * Gives a tab a new bag and cancellation source at each opening, and ends them at closing.
 */
#include "ui/tabs/tab.h"

namespace UI {

void Tab::OnTabOpen()
{
    m_disposables = std::make_unique<Engine::Bag>();
    m_cts = Engine::CancellationSource(this);
}

void Tab::OnTabClose()
{
    m_cts.cancel();
    m_disposables->dispose();
}

void Tab::onDestroyed()
{
    m_disposables->dispose();
    Behaviour::onDestroyed();
}

}  // namespace UI
