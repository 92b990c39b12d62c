#pragma once
#include "engine/text/date_time.h"
#include "engine/text/ordered_map.h"

#include <QString>

#include <optional>

namespace Models::Activities {

// One entry of the feed of what happened to the player.
struct Activity {
    qint32 Id = 0;
    QString Type;
    Engine::DateTime Date;
    std::optional<Engine::OrderedMap<QString>> Params;  // fills the entry's text
};

}  // namespace Models::Activities
