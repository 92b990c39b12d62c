#pragma once
#include "engine/reactive/event.h"
#include "engine/reactive/subscription.h"
#include "game/account/player_summary.h"
#include "game/bank/shortfall.h"

namespace Engine {
class Button;
}

// Buttons that cost something: a click pays, or, under a locked look, leads to the bank for what is missing. Until the
// player's balance is known (Game::ownBalance), the button waits with its loader: nothing is sold to somebody who may
// have it. Binding again replaces what was bound.
namespace UI {

using OwnBalance = std::optional<Game::PlayerBalance>;

void bindCoinPrice(Engine::Button* button, const OwnBalance& balance, qint64 price, const Engine::Action<>& pay,
                   Game::Shortfall::Report report = Game::Shortfall::Report::View,
                   const Game::Shortfall::Refusal& refusal = {});
// `coins` is what the same click costs besides.
void bindCashPrice(Engine::Button* button, const OwnBalance& balance, const Engine::BigInteger& price,
                   const Engine::Action<>& pay, qint64 coins = 0, const Game::Shortfall::Refusal& refusal = {});
// For a button that finds out by itself whether he can pay. Whether the balance is known.
bool awaitBalance(Engine::Button* button, const OwnBalance& balance);
// An order is on its way: the button waits for more than the balance.
bool isPaying(const Engine::Button* button);
// Binds anew whenever the player's coins change.
[[nodiscard]] Engine::Subscription followCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                                   Game::Shortfall::Report report = Game::Shortfall::Report::View);

// For a card that buys like its price wherever it is tapped, as long as that can be seen.
void buyByCard(Engine::Button* card, Engine::Button* price);

}  // namespace UI
