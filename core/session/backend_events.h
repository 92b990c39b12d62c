#pragma once
#include "engine/reactive/event.h"

struct BackendEvents {
    // The backend answers again after a popup had stopped the game: whoever waits for it begins anew.
    static Engine::Event<>& Retry()
    {
        static Engine::Event<> event;
        return event;
    }
};
