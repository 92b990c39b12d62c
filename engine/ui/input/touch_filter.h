#pragma once
#include "engine/object/behaviour.h"

namespace Engine {

// Has a say in what fingers reach; the mouse is never filtered. A target is the object under the finger.
class TouchFilter {
public:
    virtual ~TouchFilter() { uninstall(); }

    virtual bool allowsPress(const Behaviour* target) const = 0;
    virtual bool allowsDrag(const Behaviour* target) const = 0;
    // After the click that an allowed press led to.
    virtual void onTapped(Behaviour* target) = 0;

    // There is one at most: it takes the place of the one before.
    void install() { s_installed = this; }
    void uninstall()
    {
        if (s_installed == this)
            s_installed = nullptr;
    }
    static TouchFilter* installed() { return s_installed; }

private:
    static inline TouchFilter* s_installed = nullptr;
};

}  // namespace Engine
