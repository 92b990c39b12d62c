#pragma once
#include "engine/async/main_loop.h"
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

namespace Core {

// The one live instance of a component. A class derives from it beside its own base and calls becomeInstance() first in
// its onCreated(); a second object of the class destroys itself.
//     class Navigator : public Engine::Behaviour, public Core::Singleton<Navigator>
template <class T>
class Singleton {
public:
    // Nothing before it was created, and after it was destroyed.
    static T* Instance() { return instance(); }

    // Raised with the instance at the end of the frame in which it was created. Later listeners ask Instance().
    static Engine::Event<T*>& OnInstantiate()
    {
        static Engine::Event<T*> event;
        return event;
    }

protected:
    // False when there is one already: the new object is gone, and its caller does nothing more.
    bool becomeInstance()
    {
        T* const self = static_cast<T*>(this);
        if (T* const known = Instance(); known && known != self) {
            self->object()->destroy();
            return false;
        }
        instance() = Engine::Ref<T>(self);
        Engine::MainLoop::instance().atEndOfFrame([made = instance()] {
            if (made)
                OnInstantiate().raise(made);
        });
        return true;
    }

private:
    static Engine::Ref<T>& instance()
    {
        static Engine::Ref<T> one;
        return one;
    }
};

}  // namespace Core
