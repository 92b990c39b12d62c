#pragma once
#include "engine/reactive/event.h"
#include "server/models/error_response.h"

namespace Core {

struct BackendEvents {
    // The backend answers again after a popup had stopped the game: whoever waits for it begins anew.
    static Engine::Event<>& Retry()
    {
        // Lives for good: services leave it when the program ends.
        static auto& event = *new Engine::Event<>;
        return event;
    }
    // A change has failed whose view closed before the answer: somebody else has to tell the player.
    static Engine::Event<const std::optional<Server::ErrorResponse>&>& Untold()
    {
        static Engine::Event<const std::optional<Server::ErrorResponse>&> event;
        return event;
    }
    // The player has ordered what is under way already: he waits for the first order, and pays for no second one.
    static Engine::Event<>& OrderedAgain()
    {
        static Engine::Event<> event;
        return event;
    }
};

}  // namespace Core
