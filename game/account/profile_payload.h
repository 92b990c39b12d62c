#pragma once
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"

#include <QString>

namespace Game {

// Whose profile is shown, on the own profile screen or on that of others, and where leaving it leads.
struct ProfileScreenPayload : IScreenPayload {
    ProfileScreenPayload(QString playerID, ScreenIdentifier backScreen, ScreenPayloadPtr backPayload)
        : PlayerID(std::move(playerID)), BackScreenIdentifier(backScreen), BackScreenPayload(std::move(backPayload))
    {
    }
    QString PlayerID;
    ScreenIdentifier BackScreenIdentifier;
    ScreenPayloadPtr BackScreenPayload;
};

}  // namespace Game
