#pragma once
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"

// What the views of trade need to know of the player.
namespace Market {

using Balance = Game::PlayerBalance;

// The latest at once, then every later one.
inline Engine::Stream<Balance> balance()
{
    return Engine::map(service<Game::IPlayerService>()->PlayerSummaryModel(),
                       [](const Game::PlayerSummary& summary) { return summary.Balance.value_or(Balance()); });
}

// For the log.
inline QString textOf(const std::optional<Server::ErrorResponse>& error)
{
    return error ? error->ToString() : QString();
}

}  // namespace Market
