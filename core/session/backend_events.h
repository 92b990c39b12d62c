#pragma once
#include "engine/reactive/event.h"

struct BackendEvents {
    // The backend answers again after a popup had stopped the game: whoever waits for it begins anew.
    static Engine::Event<>& Retry()
    {
        // Lives for good: services leave it when the program ends.
        static auto& event = *new Engine::Event<>;
        return event;
    }
};
