/*
 * Merges the system's state with the sheets lying over the game and tells the scene the result as
 * pause and focus. Both hear() and the sheets end in tell(), which also saves whenever focus is
 * missing.
 */
#include "engine/device/foreground.h"

#include "engine/async/waits.h"
#include "engine/device/key_store.h"
#include "engine/device/preferences.h"
#include "engine/object/scene.h"

namespace Engine {

Foreground& Foreground::instance()
{
    static Foreground* const foreground = new Foreground;
    return *foreground;
}

void Foreground::hear(Qt::ApplicationState state)
{
    m_state = state;
    MainLoop::instance().post([this] { tell(); });
    if (state != Qt::ApplicationActive)
        MainLoop::instance().frame();
}

void Foreground::tell() const
{
    // Qt's states rise from Suspended to Active, so the smallest is the furthest from the front:
    // one Suspended sheet outweighs an Active system. Inactive takes only the focus; Hidden and
    // Suspended also pause.
    const Qt::ApplicationState state = m_left.empty() ? m_state : std::min(m_state, *m_left.begin());
    const bool isFocused = state == Qt::ApplicationActive;
    Scene::instance().setPaused(state < Qt::ApplicationInactive);
    Scene::instance().setFocused(isFocused);
    if (isFocused)
        return;
    Preferences::instance().flush();
    KeyStore::instance().keep();
}

Task<> Foreground::showSheet()
{
    const Sheet sheet;
    co_await nextFrame();
}

Foreground::Sheet::Sheet(Qt::ApplicationState left) : m_left(left)
{
    instance().m_left.insert(left);
    instance().tell();
}

Foreground::Sheet::~Sheet()
{
    auto& left = instance().m_left;
    // Erased by iterator, because erasing by value would remove all sheets of the same state.
    left.erase(left.find(m_left));
    instance().tell();
}

}  // namespace Engine
