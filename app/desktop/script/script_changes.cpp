/*
 * Reads a table of changes and picks the rows that a script line asks for. The table is read like
 * a script, includes and all: 'change' opens a row, and the lines after it fill that row until the
 * next 'change'.
 */
#include "app/desktop/script/script_changes.h"

namespace App {

static QList<Change> readTable(const QString& file)
{
    QList<Change> changes;
    for (const ScriptLine& line : readScriptFile(file)) {
        const QString word = line.Word(0);
        if (word == "change") {
            changes += Change{.name = line.Word(1), .method = line.Word(2), .call = line.Word(3)};
        } else if (changes.isEmpty()) {
            throw ScriptFault{"a table begins with 'change'"};
        } else if (word == "press") {
            changes.last().press = line;
        } else if (word == "success") {
            changes.last().success = line;
        } else if (word == "failure") {
            // Each 'failure' line sets all three flags anew, so a second one in the same row
            // replaces the first.
            changes.last().tellsFailure = !line.Texts(1).contains("silent");
            changes.last().staysUsable = !line.Texts(1).contains("final");
            changes.last().isRepeated = line.Texts(1).contains("repeated");
        } else if (word == "leaves") {
            // All that follows the first space, so a name with spaces stays whole.
            changes.last().leave = line.text.section(' ', 1);
        } else if (word == "moves") {
            changes.last().movesMap = true;
        } else if (word == "paid") {
            changes.last().isPaid = true;
        } else {
            changes.last().way += line;
        }
    }
    return changes;
}

QList<Change> readChanges(const QString& table, const ScriptLine& line, int from)
{
    QList<Change> changes = readTable(table);
    if (line.Word(from + 1) == "of") {
        const double part = number(line.words[from], "the part"),
                     parts = number(line.words.value(from + 2), "the parts");
        // A part begins where the one before it ends, so no row is lost or taken twice: 10 rows in
        // 3 parts give 3, 3 and 4.
        const auto end = [&](double of) { return qsizetype(double(changes.size()) * of / parts); };
        changes = changes.mid(end(part - 1), end(part) - end(part - 1));
    } else {
        const QStringList names = line.Texts(from);
        // With no name at all, no row stays, and the fault below is thrown.
        changes.removeIf([&](const Change& change) {
            return std::ranges::none_of(names, [&](const QString& name) { return change.name.startsWith(name); });
        });
    }
    if (changes.isEmpty())
        throw ScriptFault{"the table has no such rows"};
    return changes;
}

}  // namespace App
