#pragma once
#include "engine/async/task.h"

#include <QString>

namespace Core {

// What layers below the player's account ask about the player. The player service answers.
class ICurrentPlayer {
public:
    virtual ~ICurrentPlayer() = default;
    virtual int CurrentPlayerLevel() const = 0;  // 0 until the profile is known
    virtual QString CurrentPlayerID() const = 0;
    // Tells analytics the player's level right after a sign-in.
    virtual Engine::Task<> LogLevel() = 0;
};

}  // namespace Core
