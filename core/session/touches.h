#pragma once
#include "engine/reactive/stream.h"

namespace Core::BackendCalls {

// A set of what the backend keeps for a player, such as money and shares: game/changes.h names them. A change says what
// it has touched, and whoever shows such a thing follows.
using Holdings = unsigned;
// For what others may have changed: when the player is back in the game or on the map, or a message has come.
constexpr Holdings EVERYTHING = ~0u;

struct Touch {
    Holdings what = 0;
    quint64 since = 0;  // answers to questions up to this one may be out of date
};

// Requests are numbered in the order in which they leave.
quint64 nextQuestion();
quint64 lastQuestion();

// Without a number, all that is known now may be out of date.
void touch(Holdings what, quint64 since = lastQuestion());

const Engine::Subject<Touch>& touches();

}  // namespace Core::BackendCalls
