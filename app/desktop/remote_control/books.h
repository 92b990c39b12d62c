#pragma once
#include "app/desktop/remote_control/objects.h"
#include "engine/script/script_facts.h"

#include <QJsonObject>

namespace App {

// Whether the top bar and the open portfolio show these lines of the sandbox's books, and no venue besides.
Engine::ScriptFacts::Answer showsBooks(const QStringList& lines);

// What the game says of the player's money, by currency: "bar", what he has, where the top bar shows; "price", what
// stands on a button; "reported", a list of the coins that events have told of.
QJsonObject moneyInSight(const Wanted& button);

}  // namespace App
