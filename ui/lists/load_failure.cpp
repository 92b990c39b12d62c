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
    setActive(true);
}

void LoadFailure::ShowAndRepeat(const Load& load)
{
    Show(load);
    m_repeats.Start([this] { return repeat(); });
}

Engine::Task<> LoadFailure::hurry()
{
    const BusyButton busy(retryButton);
    co_await m_load();
}

Engine::Task<bool> LoadFailure::repeat()
{
    co_await m_load();
    co_return !isLive();
}

}  // namespace UI
