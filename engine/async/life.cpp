/*
 * Runs hooks once when something ends, and ties an owner's routines to its being shown. The state
 * is shared by all copies of a Life, while a Link holds it only weakly and so does not keep it
 * alive.
 */
#include "engine/async/life.h"

namespace Engine {

Life::Life() : m_state(std::make_shared<State>()) {}

Life::Link Life::atEnd(Hook hook) const
{
    Link link;
    if (m_state->ended) {
        hook();
        return link;
    }
    link.m_life = m_state;
    link.m_id = ++m_state->lastId;
    m_state->hooks.emplace(link.m_id, std::move(hook));
    return link;
}

void Life::end() const
{
    // A hook may destroy the Life it belongs to; this copy keeps the state until the loop is done.
    const std::shared_ptr<State> state = m_state;
    if (state->ended)
        return;
    // Set before the hooks run, so that one added by a hook runs at once and a nested end()
    // returns.
    state->ended = true;
    // A hook may take others back, so each is looked up again.
    while (!state->hooks.empty()) {
        auto first = state->hooks.begin();
        const Hook hook = std::move(first->second);
        state->hooks.erase(first);
        hook();
    }
}

void Life::Link::cut()
{
    if (const std::shared_ptr<void> life = m_life.lock())
        static_cast<Life::State*>(life.get())->hooks.erase(m_id);
    m_life.reset();
}

const Life& Owner::routineLife() const
{
    if (!m_routines || m_routines->ended()) {
        // Without this cut, each stopAllRoutines followed by a new routine would leave one more
        // dead hook in m_shown.
        m_routinesEnd.cut();
        m_routinesEnd = m_shown.atEnd([routines = m_routines.emplace()] { routines.end(); });
    }
    return *m_routines;
}

void Owner::stopAllRoutines() const
{
    if (m_routines)
        m_routines->end();
}

}  // namespace Engine
