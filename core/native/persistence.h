#pragma once
#include "engine/json/json_value.h"

#include <optional>

namespace Core {

// Everything that an earlier version of the application stored on an Android phone, by key. Nothing when there is none.
// Throws when the phone's side fails or answers no record.
struct Persistence {
    static std::optional<Engine::JsonValue> GetAll();
};

}  // namespace Core
