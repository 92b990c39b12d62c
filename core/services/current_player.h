#pragma once
#include "task.h"

#include <QString>

#include <optional>

namespace Services {

// What layers below the player's account ask about the player. The player service answers.
class ICurrentPlayer {
public:
    virtual ~ICurrentPlayer() = default;
    virtual std::optional<int> CurrentPlayerLevel() const = 0;
    virtual QString CurrentPlayerID() const = 0;
    // Tells analytics the player's level right after a sign-in.
    virtual Engine::Task<> ReportInitialLevel() = 0;
};

}  // namespace Services
