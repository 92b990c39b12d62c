#pragma once
#include "app/desktop/script/script.h"

#include <optional>

namespace App {

// Something that a player changes at the backend: a row of a table. tests/runs/bad_days/changes.table says how it is
// written.
struct Change {
    QString name;
    QString method;
    QString call;  // as "PORTFOLIO_URL/buy"
    QList<ScriptLine> way;
    ScriptLine press;
    std::optional<ScriptLine> success;
    QString leave;  // closes the view with the button, and nothing below it; empty: what closes any view
    bool tellsFailure = true;
    bool staysUsable = true;
    bool movesMap = false;    // `restarts` leaves it out: a start would show another part of the town
    bool isRepeated = false;  // by the client itself, until it has an answer
    bool isPaid = false;      // with real money: what was bought arrives by itself, also after a kill
};

// The rows of a table that a line asks for from one of its words on: `N of M`, the Nth of M parts, or "name", those
// whose names begin so. Throws a fault when there are none.
QList<Change> readChanges(const QString& table, const ScriptLine& line, int from);

}  // namespace App
