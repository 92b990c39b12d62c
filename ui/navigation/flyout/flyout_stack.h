#pragma once
#include "ui/navigation/flyout/flyout.h"

#include <functional>
#include <vector>

namespace UI {

// The open flyouts, the one asked for last on top. One that has begun to close counts as gone; the screen is uncovered
// when the last of them tells that it has closed.
class FlyoutStack {
public:
    // What it needs of the navigator.
    struct Host {
        // Nothing when there is no layout, with a line in the log.
        std::function<Flyout*(int id)> make;
        std::function<int(int id)> nextOrder;
        std::function<void()> closeGaps;
        std::function<void(int id, const Game::PayloadPtr& payload)> announce;
        std::function<void()> covered;
        std::function<void()> lastClosed;
    };
    struct OpenFlyout {
        int id = 0;
        Engine::Ref<Flyout> flyout;
    };

    explicit FlyoutStack(Host host) : m_host(std::move(host)) {}

    Flyout* Open(int id, const Game::PayloadPtr& payload, bool skipAnimation);
    // Without animation. They tell the navigator when they have closed, within the next frame.
    void CloseAll();
    void CloseAllAndForget();

    // Closing ones too: they are still seen.
    std::vector<OpenFlyout> Shown() const;
    Flyout* Top() const;
    int Count() const;
    Flyout* Current() const { return m_current; }

private:
    Flyout* create(int id, const Game::PayloadPtr& payload, bool skipAnimation);
    void flyoutClosed(Flyout* flyout);

    Host m_host;
    std::vector<OpenFlyout> m_flyouts;
    Engine::Ref<Flyout> m_current;
};

}  // namespace UI
