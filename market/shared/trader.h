#pragma once
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"

// What the views of trade need to know of the player.
namespace Market {

// For the log.
inline QString textOf(const std::optional<Server::ErrorResponse>& error)
{
    return error ? error->ToString() : QString();
}

}  // namespace Market
