#pragma once
#include "engine/reactive/event.h"
#include "engine/reactive/subscription.h"
#include "game/bank/shortfall.h"

namespace Engine {
class Button;
}

// Buttons that cost something: a click pays, or, under a locked look, leads to the bank for what is missing. Binding
// again replaces what was bound.
namespace UI {

void bindCoinPrice(Engine::Button* button, qint64 coins, qint64 price, const Engine::Action<>& pay,
                   Game::Shortfall::Report report = Game::Shortfall::Report::View,
                   const Game::Shortfall::Refusal& refusal = {});
// `coins` is what the same click costs besides.
void bindCashPrice(Engine::Button* button, const Engine::BigInteger& cash, const Engine::BigInteger& price,
                   const Engine::Action<>& pay, qint64 coins = 0, const Game::Shortfall::Refusal& refusal = {});
// Binds anew whenever the player's coins change.
[[nodiscard]] Engine::Subscription followCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                                   Game::Shortfall::Report report = Game::Shortfall::Report::View);

// For a card that buys like its price wherever it is tapped, as long as that can be seen.
void buyByCard(Engine::Button* card, Engine::Button* price);

}  // namespace UI
