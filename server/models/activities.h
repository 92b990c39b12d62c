/*
 * Carries one entry of an activity list, with its members tied to field names in Fields. Params
 * can be missing, so test it before use.
 */
#pragma once
#include "engine/text/date_time.h"
#include "engine/text/ordered_map.h"

#include <QString>

#include <optional>

namespace Server {

struct Activity {
    qint32 Id = 0;
    QString Type;
    Engine::DateTime Date;
    std::optional<Engine::OrderedMap<QString>> Params;  // fills the entry's text
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("type", model.Type);
        field("date", model.Date);
        field("params", model.Params);
    }
};

}  // namespace Server
