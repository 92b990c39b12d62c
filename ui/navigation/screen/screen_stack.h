#pragma once
#include "ui/navigation/config/layout_reference.h"
#include "ui/navigation/screen/screen_transition_info.h"

#include <functional>
#include <map>
#include <memory>

namespace UI {

// The full screens: one is current, the others are hidden and keep what they show.
class ScreenStack {
public:
    // What it needs of the navigator.
    struct Host {
        std::function<ScreenCanvas*(int id)> make;  // nothing when there is no layout
        std::function<int()> order;
        std::function<void(int id)> willOpen;
        std::function<void(int id)> willClose;
        std::function<void(int id, const Game::ScreenPayloadPtr& payload)> active;
        std::function<void()> closeFlyouts;
        std::function<void(int id)> notFound;
    };

    explicit ScreenStack(Host host) : m_host(std::move(host)) {}

    ScreenCanvas* GoTo(int id, const Game::ScreenPayloadPtr& payload);
    ScreenCanvas* Current() const { return m_current; }
    void DestroyAll();

private:
    ScreenCanvas* instanceOf(int id);
    void transit(const std::shared_ptr<ScreenTransitionInfo>& transition);
    void breakOff(ScreenTransitionInfo& transition);

    Host m_host;
    std::map<int, Engine::Ref<ScreenCanvas>> m_instances;
    Engine::Ref<ScreenCanvas> m_current;
    std::shared_ptr<ScreenTransitionInfo> m_transition;
};

}  // namespace UI
