/*
 * Moves the player from one full screen to another and keeps the instances for later visits. GoTo
 * finds or makes the target, breaks off a change that is still running, and hands a new
 * ScreenTransitionInfo to transit. That calls the screens in a fixed order and stops as soon as a
 * newer change has marked this one finished. The navigator takes part through the Host callbacks.
 */
#include "ui/navigation/screen/screen_stack.h"

namespace UI {

ScreenCanvas* ScreenStack::instanceOf(int id)
{
    // The lookup adds an empty entry for a new id; an empty one, also after a failed attempt,
    // leads to another try at making the screen.
    if (ScreenCanvas* const known = m_instances[id])
        return known;
    ScreenCanvas* const made = m_host.make(id);
    if (!made)
        return nullptr;
    m_instances[id] = made;
    made->OnInstantiated(m_host.order());
    return made;
}

ScreenCanvas* ScreenStack::GoTo(int id, const Game::ScreenPayloadPtr& payload)
{
    m_host.willOpen(id);
    const Engine::Ref<ScreenCanvas> target = instanceOf(id);
    if (!target) {
        m_host.notFound(id);
        return nullptr;
    }
    // Only now: without a screen to go to, it would leave the player with none at all.
    if (m_transition && !m_transition->IsFinished)
        breakOff(*m_transition);
    if (m_current)
        m_host.willClose(m_current->Identifier());
    const auto transition = std::make_shared<ScreenTransitionInfo>();
    transition->ToScreen = id;
    transition->ToCanvas = target;
    transition->ScreenPayload = payload;
    // Those who were told may have gone somewhere themselves.
    if (m_current && m_current.get() != target.get()) {
        transition->FromScreen = m_current->Identifier();
        transition->FromCanvas = m_current;
    }
    m_transition = transition;
    m_host.closeFlyouts();
    transit(transition);
    // The screen that was asked for, even if a callback has gone elsewhere meanwhile; Current()
    // tells where the player is.
    return target;
}

// Whatever is called here may go to another screen: then this change is over, and touches nothing more.
void ScreenStack::transit(const std::shared_ptr<ScreenTransitionInfo>& transition)
{
    const auto& target = transition->ToCanvas;
    const auto& left = transition->FromCanvas;
    // Set before the steps, so that whatever they call already finds the new screen in Current().
    m_current = target;
    // Kept as a list so that one check after each step covers them all. The old screen is hidden
    // only once the new one has entered, so there is no moment with neither shown.
    const std::function<void()> steps[] = {
        [&] {
            if (left)
                left->OnWillExit();
        },
        [&] { target->setActive(true); },
        [&] { target->OnWillEnter(transition->ScreenPayload); },
        [&] { target->OnEnter(transition->ScreenPayload); },
        [&] {
            if (left)
                left->setActive(false);
        },
        [&] {
            if (left)
                left->OnExit();
        },
    };
    for (const auto& step : steps) {
        step();
        if (transition->IsFinished)
            return;
    }
    // Finished before the announcement: a listener that opens another screen then starts a normal
    // change and breaks nothing off.
    transition->MarkAsFinished();
    m_host.active(transition->ToScreen, transition->ScreenPayload);
}

void ScreenStack::breakOff(ScreenTransitionInfo& transition)
{
    transition.MarkAsFinished();
    for (const auto& screen : {transition.FromCanvas, transition.ToCanvas}) {
        if (!screen)
            continue;
        if (screen->ScreenFade())
            screen->ScreenFade()->setActive(false);
        screen->OnWillExit();
        screen->OnExit();
        // Asked again, because the exit calls may have destroyed the screen.
        if (screen)
            screen->setActive(false);
    }
}

void ScreenStack::DestroyAll()
{
    // The map is emptied first, so nothing called during the destruction can find an old screen in
    // it or disturb the loop. The screens get no OnWillExit or OnExit from here.
    for (const auto& [id, screen] : std::exchange(m_instances, {})) {
        if (screen)
            screen->destroy();
    }
    m_current = {};
}

}  // namespace UI
