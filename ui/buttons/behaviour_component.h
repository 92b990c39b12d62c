#pragma once

namespace UI {

// Something that plays a visual effect and takes it back. Buttons, icons and whole groups of effects are driven through
// it.
class IBehaviourComponent {
public:
    virtual ~IBehaviourComponent() = default;
    virtual void Play() = 0;
    virtual void Stop() = 0;
};

}  // namespace UI
