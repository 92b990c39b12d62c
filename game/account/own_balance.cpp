/*
 * Narrows the player's summary stream to its balance and passes it through orNothing(), so
 * subscribers receive an optional that can be empty.
 */
#include "game/account/own_balance.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "game/account/player_service.h"

namespace Game {

Engine::Stream<std::optional<PlayerBalance>> ownBalance()
{
    const auto balances = Engine::map(service<IPlayerService>()->PlayerSummaryModel(),
                                      [](const PlayerSummary& summary) { return summary.Balance; });
    return Engine::orNothing(balances, 0);
}

}  // namespace Game
