#pragma once
#include "engine/object/behaviour.h"

#include <functional>

namespace Platform {

// Tells how high the phone's keyboard stands, as its own Android class measures it. The component lives on a hidden
// object that the class addresses by name.
class KeyboardHeightPlugin : public Engine::Behaviour {
    Q_OBJECT

public:
    static constexpr const char* GAME_OBJECT_NAME = "KeyboardHeight";
    static constexpr const char* CLASS_NAME = "com.morveskgames.appbase.KeyboardSize";
    static constexpr const char* INIT_METHOD_NAME = "init";
    static constexpr const char* LISTEN_METHOD_NAME = "listenForWindowSizeChange";
    static constexpr const char* STOP_LISTENING_METHOD_NAME = "stopListeningForWindowSizeChange";
    static constexpr const char* GET_HEIGHT_ONCE_METHOD_NAME = "getKeyboardHeight";

    using Engine::Behaviour::Behaviour;

    static inline std::function<void(int height)> OnKeyboardSizeChanged;
    static bool IsInitialized();
    // All three throw where the phone has no such class.
    static void Init();
    static void ListenForKeyboardSizeChange();
    static void StopListeningForKeyboardSizeChange();

protected:
    void onCreated() override;

private:
    void onKeyboardSizeChanged(const QString& value);
    int lastPosition = 0;
};

}  // namespace Platform
