#pragma once
#include "core/config/look/style_ids.h"
#include "core/session/game_session.h"
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "engine/text/big_integer.h"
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

// The sign of cash and the amount in short notation; "-" for none.
QString cash(const Engine::BigInteger& amount);
QString cash(std::optional<qint64> amount);
QString cash(double amount);
inline QString cash(qint64 amount) { return cash(Engine::BigInteger(amount)); }
// The sign of shares and the count in this colour; none at all are red.
QString shares(qint64 count, Config::UI::TextColorStyle color);
// "City, Country", or the one of them that is known.
QString place(const QString& city, const QString& country);
// A category's or upgrade's name id as the key of its name.
inline QString keyOf(QString nameID) { return nameID.replace(u'.', u'_'); }

// Follows the player's coins: a click pays, or leads to the bank for what is missing.
[[nodiscard]] Engine::Subscription bindCoinPrice(Engine::Button* button, qint64 price, const Engine::Action<>& pay,
                                                 Shortfall::Report report = Shortfall::Report::None);

// Lets cash fly from a button to the top bar.
Engine::Task<> playCashCollected(const Engine::Behaviour* from);

}  // namespace UI::Estate
