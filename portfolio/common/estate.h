#pragma once
#include "core/session/game_session.h"
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "game/bank/shortfall.h"

namespace Engine {
class Behaviour;
class Button;
}  // namespace Engine

// What the views of the portfolio do again and again.
namespace UI::Estate {

template <class T>
T& service()
{
    return *GameSession::Game->GetService<T>();
}

// Follows the player's coins: a click pays, or leads to the bank for what is missing.
[[nodiscard]] Engine::Subscription bindCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                                 Shortfall::Report report = Shortfall::Report::None);

// Lets cash fly from a button to the top bar.
Engine::Task<> playCashCollected(const Engine::Behaviour* from);

}  // namespace UI::Estate
