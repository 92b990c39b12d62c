#pragma once
#include "behaviour.h"
#include "event.h"
#include "mainloop.h"

namespace Templates {

// The one live object of a component type. Its class derives from this beside Engine::Behaviour and begins onCreated with
//
//     Behaviour::onCreated();
//     if (!becomeInstance(this))
//         return;  // there is one already; this one is being destroyed
template <class T>
class Singleton {
public:
    static T* Instance() { return s_instance.get(); }

    // Raised at the end of the frame in which the instance was created. Later handlers read Instance().
    static Engine::Event<T*>& OnInstantiate()
    {
        static Engine::Event<T*> event;
        return event;
    }

protected:
    static bool becomeInstance(T* candidate)
    {
        if (s_instance && s_instance.get() != candidate) {
            candidate->object()->destroy();
            return false;
        }
        s_instance = candidate;
        Engine::MainLoop::instance().atEndOfFrame([] {
            if (T* instance = Instance())
                OnInstantiate().raise(instance);
        });
        return true;
    }

private:
    static inline Engine::Ref<T> s_instance;
};

}  // namespace Templates
