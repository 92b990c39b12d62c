#pragma once
#include "ui/navigation/flyout/flyout.h"

#include <functional>
#include <vector>

// The open flyouts, the one asked for last on top. One that has begun to close counts as gone; the screen is uncovered
// when the last of them tells that it has closed.
class FlyoutStack {
public:
    // What it needs of the navigator.
    struct Host {
        // Nothing when there is no layout, with a line in the log.
        std::function<UI::Flyout::Flyout*(int id)> make;
        std::function<int(int id)> nextOrder;
        std::function<void()> closeGaps;
        std::function<void(int id, const UI::PayloadPtr& payload)> announce;
        std::function<void()> covered;
        std::function<void()> lastClosed;
    };
    struct Open {
        int id = 0;
        Engine::Ref<UI::Flyout::Flyout> flyout;
    };

    explicit FlyoutStack(Host host) : m_host(std::move(host)) {}

    UI::Flyout::Flyout* open(int id, const UI::PayloadPtr& payload, bool skipAnimation);
    // Without animation. They tell the navigator when they have closed, within the next frame.
    void closeAll();
    void closeAllAndForget();

    // Closing ones too: they are still seen.
    std::vector<Open> shown() const;
    UI::Flyout::Flyout* top() const;
    int count() const;
    UI::Flyout::Flyout* current() const { return m_current; }

private:
    UI::Flyout::Flyout* create(int id, const UI::PayloadPtr& payload, bool skipAnimation);
    void flyoutClosed(UI::Flyout::Flyout* flyout);

    Host m_host;
    std::vector<Open> m_flyouts;
    Engine::Ref<UI::Flyout::Flyout> m_current;
};
