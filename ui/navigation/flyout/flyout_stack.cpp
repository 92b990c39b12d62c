#include "ui/navigation/flyout/flyout_stack.h"

namespace UI {

std::vector<FlyoutStack::OpenFlyout> FlyoutStack::Shown() const
{
    std::vector<OpenFlyout> all;
    std::copy_if(m_flyouts.begin(), m_flyouts.end(), std::back_inserter(all),
                 [](const OpenFlyout& open) { return bool(open.flyout); });
    return all;
}

int FlyoutStack::Count() const
{
    return int(std::count_if(m_flyouts.begin(), m_flyouts.end(),
                             [](const OpenFlyout& open) { return open.flyout && !open.flyout->IsClosing(); }));
}

// Not always the last one: the map's lists lie below the others whenever they come.
Flyout* FlyoutStack::Top() const
{
    Flyout* highest = nullptr;
    for (const auto& [id, flyout] : m_flyouts) {
        if (flyout && !flyout->IsClosing() && (!highest || flyout->order() >= highest->order()))
            highest = flyout;
    }
    return highest;
}

Flyout* FlyoutStack::Open(int id, const Game::PayloadPtr& payload, bool skipAnimation)
{
    const auto known = std::find_if(m_flyouts.begin(), m_flyouts.end(), [id](const OpenFlyout& open) {
        return open.flyout && !open.flyout->IsClosing() && open.flyout->Identifier() == id;
    });
    if (known == m_flyouts.end())
        return create(id, payload, skipAnimation);
    const Engine::Ref<Flyout> flyout = known->flyout;
    // It comes to lie above the others, so the back key must find it first.
    std::rotate(known, known + 1, m_flyouts.end());
    const bool isOther = m_current && m_current->Identifier() != id;
    flyout->OnReopened(payload, isOther ? m_host.nextOrder(id) : flyout->SortOrder());
    m_host.closeGaps();
    m_current = flyout;
    m_host.announce(id, payload);
    return flyout;
}

Flyout* FlyoutStack::create(int id, const Game::PayloadPtr& payload, bool skipAnimation)
{
    // One of the same kind that is still closing slides out by itself, and reports it.
    std::erase_if(m_flyouts, [](const OpenFlyout& open) { return !open.flyout; });
    const int order = m_host.nextOrder(id);
    const Engine::Ref<Flyout> flyout = m_host.make(id);
    if (!flyout)
        return nullptr;
    m_flyouts.push_back({id, flyout});
    flyout->OnClosedHandler.add({[this](Flyout* closed) { flyoutClosed(closed); }});
    flyout->OnInstantiated(payload, order, skipAnimation);
    m_host.announce(id, payload);
    // It may have opened another one while it arrived.
    m_current = Top();
    m_host.covered();
    return flyout;
}

void FlyoutStack::CloseAll()
{
    for (const OpenFlyout& open : Shown())
        open.flyout->Close(true, Flyout::ANIMATION_TIME);
}

void FlyoutStack::CloseAllAndForget()
{
    CloseAll();
    m_flyouts.clear();
}

void FlyoutStack::flyoutClosed(Flyout* flyout)
{
    std::erase_if(m_flyouts, [flyout](const OpenFlyout& open) { return !open.flyout || open.flyout.get() == flyout; });
    flyout->destroy();
    if (Flyout* const next = Top()) {
        m_current = next;
        m_host.announce(next->Identifier(), next->PayloadData());
    } else if (m_flyouts.empty()) {
        m_host.lastClosed();
    }
}

}  // namespace UI
