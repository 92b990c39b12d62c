#pragma once
#include "core/session/game_session.h"
#include "game/account/player_service.h"

namespace Game {

// For a change whose answer tells the balance: the player sees it at once, however late the balance itself comes.
//
//     return withToldBalance(BackendCalls::post<BuyResponse>(address, body, sure, Mapping::ToBuyVenue));
template <class Response>
Engine::Task<Response> withToldBalance(Engine::Task<Response> answer)
{
    auto* const players = Core::GameSession::Game->GetService<IPlayerService>();
    const auto tell = players ? players->BalanceTeller() : nullptr;
    const Response response = co_await answer;
    if (!tell || !response.Content)
        co_return response;
    std::optional<PlayerBalance> told;
    if constexpr (requires { response.Content->Balance; })
        told = response.Content->Balance;
    else if constexpr (requires { response.Content->PlayerBalance; })
        told = response.Content->PlayerBalance;
    else
        told = *response.Content;
    if (told)
        tell(*told);
    co_return response;
}

}  // namespace Game
