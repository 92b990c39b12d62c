/*
 * Carries the server's current time, taken from the single member "now".
 */
#pragma once
#include "engine/text/date_time.h"

namespace Server::Configs {

struct ServerTime {
    Engine::DateTime Now;
    static void Fields(auto& model, auto& field) { field("now", model.Now); }
};

}  // namespace Server::Configs
