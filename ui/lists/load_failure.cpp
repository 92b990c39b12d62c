#include "ui/lists/load_failure.h"

#include "ui/buttons/busy_button.h"

namespace UI {

void LoadFailure::onCreated()
{
    Behaviour::onCreated();
    retryButton->onClick.add([this] { hurry(); });
}

void LoadFailure::onDisabled()
{
    m_repeats.Stop();
    Behaviour::onDisabled();
}

void LoadFailure::Show(const Load& load)
{
    m_load = load;
    m_loading = {};
    setActive(true);
}

void LoadFailure::ShowAndRepeat(const Load& load)
{
    Show(load);
    m_repeats.Start([this] { return repeat(); });
}

// Two at a time would fill the list twice: who comes later joins the one that runs.
Engine::Task<> LoadFailure::load()
{
    if (!m_loading.isPending())
        m_loading = m_load();
    return m_loading;
}

Engine::Task<> LoadFailure::hurry()
{
    const BusyButton busy(retryButton);
    co_await load();
}

Engine::Task<bool> LoadFailure::repeat()
{
    co_await load();
    co_return !isLive();
}

}  // namespace UI
