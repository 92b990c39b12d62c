#pragma once
#include "engine/ui/input/pointer.h"

namespace Engine {

// Hands a drag on to the nearest object above that hears drags, such as the scroll view around a slider.
class OuterDrag {
public:
    static void possible(const Behaviour* from, const PointerEvent& event);
    // From here on until end() the drag belongs to the outer object. False when there is none.
    bool begin(const Behaviour* from, const PointerEvent& event);
    bool step(const PointerEvent& event);
    bool end(const PointerEvent& event);
    // Ends it where it was last: for the hidden hook.
    void letGo() { end(PointerEvent(m_last)); }

private:
    Ref<Behaviour> m_object;
    PointerEvent m_last;
};

}  // namespace Engine
