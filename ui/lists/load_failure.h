#pragma once
#include "core/utils/retry.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"

namespace UI {

// Stands in place of a list that could not be loaded, and offers to try again. Whoever fills the list hides it. Its
// layout is LoadFailed.
class LoadFailure : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, retryButton)

public:
    using Load = std::function<Engine::Task<>()>;

    using Behaviour::Behaviour;

    // For a list that follows a service, which loads again by itself: `load` only hurries it, at a press.
    void Show(const Load& load);
    // For any other: `load` is repeated until this is hidden.
    void ShowAndRepeat(const Load& load);
    void Hide() { setActive(false); }

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    Engine::Task<> load();
    Engine::Task<> hurry();
    Engine::Task<bool> repeat();

    Load m_load;
    Engine::Task<> m_loading;  // the last run of it
    Core::Retry m_repeats{30};
};

}  // namespace UI
